using Zendria.Core.Customization;

namespace Zendria.Client.Customization;

/// <summary>Shows a team's crest. Its object's children are the back, the front, one that is left alone, and what shows without a crest.</summary>
public sealed class CrestDisplay : Component
{
    private RawImage? _backImage;
    private RawImage? _frontImage;
    private SceneObject? _noLogoImage;
    private string _backTex = "";
    private string _frontTex = "";
    private CustomizationInstance? _myCust;
    private bool _hooked;

    /// <summary>Shows the large pictures instead of the small ones.</summary>
    public bool hiRes { get; set; }

    /// <summary>Setting it draws the crest anew, also when the same customization has changed.</summary>
    public CustomizationInstance? CrestData
    {
        get => _myCust;
        set
        {
            HookUp();
            _myCust = value;
            PullData();
        }
    }

    /// <summary>The shape that everything else lies on.</summary>
    internal Texture? Badge => _backImage?.Texture;

    protected override void OnCreated() => HookUp();

    private void HookUp()
    {
        if (_hooked) return;
        var children = Object.Children;
        _backImage = children[0].GetComponent<RawImage>();
        _frontImage = children[1].GetComponent<RawImage>();
        _noLogoImage = children[3];
        _hooked = true;
    }

    private void PullData()
    {
        _backImage?.Object.SetActive(_myCust is not null);
        _frontImage?.Object.SetActive(_myCust is not null);
        _noLogoImage?.SetActive(_myCust is null);
        if (_myCust is null) return;
        foreach (var layer in CrestLayer.Of(_myCust)) Show(layer);
        foreach (var graphic in new Graphic?[] { _backImage, _frontImage, _noLogoImage?.GetComponent<Graphic>() })
            graphic?.Color = Color.White;
    }

    private void Show(CrestLayer layer)
    {
        if (layer.Choose(_frontImage, _backImage) is not { } image) return;
        ref var shown = ref image == _frontImage ? ref _frontTex : ref _backTex;
        var path = hiRes ? layer.Path : layer.Path + "-thumb";
        if (path != shown)
        {
            if (DataWrangler.GetTexture(path) is not { } picture)
            {
                EngineLog.Error($"Couldn't find texture '{path}'!");
                return;
            }
            (shown, image.Texture) = (path, picture);
        }
        var material = image.Material?.Copy() ?? LayerPicture.NewCrestMaterial();
        layer.Color(material);
        image.Material = material;
    }
}
