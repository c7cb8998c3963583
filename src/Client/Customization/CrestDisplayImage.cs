using Zendria.Core.Customization;

namespace Zendria.Client.Customization;

/// <summary>Shows a team's crest with what frames it. Its object's children are the back, the front, the frame, and what shows without a crest.</summary>
public sealed class CrestDisplayImage : Component
{
    private Image? _backImage;
    private Image? _frontImage;
    private Image? _frame;
    private Image? _noLogo;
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
            EnableVisibility();
            if (value is null) return;
            foreach (var layer in CrestLayer.Of(value)) Show(layer);
        }
    }

    public void EnableVisibility()
    {
        HookUp();
        var hasCrest = _myCust is not null;
        Show(hasCrest, _backImage, _frontImage, _frame);
        Show(!hasCrest, _noLogo);
    }

    /// <summary>Hides all but the frame, which stays as it is.</summary>
    public void DisableVisibility()
    {
        HookUp();
        Show(false, _backImage, _frontImage, _noLogo);
    }

    protected override void OnCreated() => HookUp();

    private void HookUp()
    {
        if (_hooked) return;
        Image? ImageOf(int child) => Object.Children[child].GetComponent<Image>();
        _backImage = ImageOf(0);
        _frontImage = ImageOf(1);
        _frame = ImageOf(2);
        _noLogo = ImageOf(3);
        // Copies: neighbours in a list were built with the same materials.
        _backImage?.Material = _backImage.Material?.Copy();
        _frontImage?.Material = _frontImage.Material?.Copy();
        _hooked = true;
    }

    private void Show(CrestLayer layer)
    {
        if (layer.Choose(_frontImage, _backImage) is not { Material: { } material } image) return;
        ref var shown = ref image == _frontImage ? ref _frontTex : ref _backTex;
        var path = hiRes ? layer.Path : layer.Path + "-thumb";
        if (path != shown)
        {
            if (DataWrangler.GetSprite(path) is not { } sprite) return;
            (shown, image.Sprite) = (path, sprite);
        }
        layer.Color(material);
    }

    private static void Show(bool visible, params ReadOnlySpan<Image?> images)
    {
        foreach (var image in images) image?.Object.SetActive(visible);
    }
}
