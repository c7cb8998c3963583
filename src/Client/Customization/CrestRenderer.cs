using SkiaSharp;
using Zendria.Core.Customization;

namespace Zendria.Client.Customization;

/// <summary>Paints crests into textures, at once. One lives in every scene that needs crests on 3D objects.</summary>
public sealed partial class CrestRenderer : Component
{
    private static CrestRenderer? s_instance;

    /// <summary>The renderer of the running scene, if it has one.</summary>
    public static CrestRenderer? Instance => s_instance.OrNone();

    /// <summary>The root of the tree that is painted. It is never on the screen.</summary>
    public SceneObject? Canvas { get; set; }

    public RawImage? ImgFront { get; set; }

    public RawImage? ImgBack { get; set; }

    /// <summary>Paints over a given texture, or into a new square one.</summary>
    public PaintedTexture PaintCustomization(CustomizationInstance cust, PaintedTexture? targetTexture, int texSize)
    {
        var start = App.Clock.GetTimestamp();
        var texture = targetTexture ?? new PaintedTexture(texSize, texSize) { Name = "Crest" };
        foreach (var layer in CrestLayer.Of(cust)) Show(layer);
        if (Canvas.OrNone() is { } canvas)
        {
            // A crest doesn't fill its square: the last one would show beside it.
            texture.Paint(static surface => surface.Clear(SKColors.Transparent));
            Engine.Ui.Canvas.Paint(canvas, texture);
        }
        var age = targetTexture is null ? "NEW" : "OLD";
        EngineLog.Info($"Crest render completed in {App.Clock.GetElapsedTime(start).TotalSeconds} seconds ({age} texture)");
        return texture;
    }

    /// <summary>Frees the layers' pictures, for when all crests of the scene are painted.</summary>
    public void ClearCache()
    {
        ImgFront?.Unload();
        ImgBack?.Unload();
    }

    protected override void OnCreated()
    {
        s_instance = this;
        ImgFront?.Material = ImgFront.Material?.Copy();
        ImgBack?.Material = ImgBack.Material?.Copy();
    }

    private void Show(CrestLayer layer)
    {
        if (DataWrangler.GetTexture(layer.Path) is not { } picture)
        {
            EngineLog.Error($"Can't load '{layer.Path}' for crest painting!");
            return;
        }
        if (layer.Choose(ImgFront, ImgBack) is not { Material: { } material } image)
        {
            EngineLog.Error($"Unknown customization target for crest : {layer.SlotTag} (suffix = '{layer.Data.Target.SourceSuffix}')");
            return;
        }
        layer.Color(material);
        image.Texture = picture;
    }
}
