namespace Zendria.Client.Customization;

public sealed partial class JerseyRenderer
{
    private static readonly TextStyle s_print = new(FontFace.Display, 100, Color.White)
    {
        Outline = 0.11f, OutlineColor = Theme.Colors.Ink, Spacing = 0.02f, LineHeight = 0.86f,
    };

    /// <summary>The root of the tree that is painted. It is never on the screen.</summary>
    public SceneObject? Canvas { get; set; }

    /// <summary>Holds everything, laid out in a square of 512 units.</summary>
    public RectTransform? ContainerTransform { get; set; }

    public RawImage? ImgShirt { get; set; }

    public RawImage? ImgSleeve { get; set; }

    public RawImage? ImgShorts { get; set; }

    public RawImage? ImgSocks { get; set; }

    public RawImage? ImgCleets { get; set; }

    public Label? TxtNumberBack { get; set; }

    public Label? TxtNameBack { get; set; }

    public Label? TxtNumberFront { get; set; }

    public CrestDisplay? CrestDisplay { get; set; }

    /// <summary>White around the crest, which often has the colours of the shirt.</summary>
    public RawImage? CrestRim { get; set; }

    /// <summary>Fits the container to the size of the texture before each painting.</summary>
    public bool DoManualScaling { get; set; } = true;

    /// <summary>Keeps the layers' pictures until <see cref="ClearCache"/>.</summary>
    public bool CachingMode { get; set; } = true;

    private RawImage?[] Layers => [ImgShirt, ImgSleeve, ImgShorts, ImgSocks, ImgCleets];

    /// <summary>Gives a scene its kit painter. The places are those of the kit layout.</summary>
    public static JerseyRenderer Build(Scene scene)
    {
        var canvas = scene.AddRect("Kit canvas");
        var kit = canvas.AddChild("Kit");
        kit.Rect.SizeDelta = new Vector2(DesignSize);
        return canvas.AddComponent<JerseyRenderer>(painter =>
        {
            (painter.Canvas, painter.ContainerTransform) = (canvas, kit.Rect);
            painter.ImgShorts = AddLayer(kit, "Shorts", 0, 328, 384, 104);
            painter.ImgSocks = AddLayer(kit, "Socks", 256, 304, 256, 128);
            painter.ImgCleets = AddLayer(kit, "Boots", 0, 432, 384, 80);
            painter.ImgSleeve = AddLayer(kit, "Sleeves", 0, 240, 512, 88);
            painter.ImgShirt = AddLayer(kit, "Shirt", 0, 0, 512, 272);
            painter.TxtNameBack = AddPrint(kit, "Name", 0.32f, 384, 66, 150, 26);
            painter.TxtNumberBack = AddPrint(kit, "Number", 1.2f, 384, 134, 130, 96);
            painter.TxtNumberFront = AddPrint(kit, "Front number", 0.7f, 88, 102, 84, 60);
            painter.CrestRim = Place(AddRim(kit), 175, 100, 80, 80);
            painter.CrestDisplay = Place(kit.AddCrest("Crest"), 175, 100, 66, 66);
        });
    }

    // Every layer's picture is as large as the kit, but only this part of it isn't empty.
    private static RawImage AddLayer(SceneObject kit, string name, float x, float y, float width, float height)
    {
        var part = new Rect(x / DesignSize, 1 - (y + height) / DesignSize, width / DesignSize, height / DesignSize);
        var image = kit.AddGroup(name).AddComponent<RawImage>(image => (image.Material, image.UvRect) = (LayerPicture.NewMaterial(), part));
        return Place(image, x + width / 2, y + height / 2, width, height);
    }

    private static RawImage AddRim(SceneObject kit) => kit.AddGroup("Crest rim").AddComponent<RawImage>(static rim =>
    {
        rim.Material = new Material(FlatShaders.Flash);
        rim.Material.SetFloat(FlatShaders.FlashFactor, 1);
    });

    private static Label AddPrint(SceneObject kit, string name, float size, float x, float y, float width, float height)
    {
        var label = kit.AddLabel(name, "", s_print with
        {
            // Around small letters a thin border would vanish.
            Size = s_print.Size * size, Outline = size switch { < 0.6f => 0.18f, < 1 => 0.25f, _ => s_print.Outline },
        });
        (label.Wraps, label.SmallestSize) = (false, 6);
        return Place(label, x, y, width, height);
    }

    // The layout counts from the upper left corner to an element's middle.
    private static T Place<T>(T element, float x, float y, float width, float height) where T : Component =>
        element.At(Anchor.TopLeft, x - width / 2, height / 2 - y, width, height);
}
