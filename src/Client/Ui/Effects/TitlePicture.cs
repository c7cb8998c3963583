using SkiaSharp;

namespace Zendria.Client.Ui.Effects;

/// <summary>The game's title picture. It fills the screen whatever its shape, and lies just where the game's first one does.</summary>
public sealed class TitlePicture : Component
{
    /// <summary>In a wide window the goal goes aside with the heroes, for what stands beside them. Otherwise it stays in the middle.</summary>
    public bool GoesAside { get; set; }

    private RawImage Picture => field ??= Need(Object.GetComponent<RawImage>());

    /// <summary>With the heroes of the first screens, or with room for others.</summary>
    public static TitlePicture Add(SceneObject screen, bool hasHeroes = true)
    {
        var picture = screen.AddGroup("Title picture");
        picture.AddComponent<RawImage>(image =>
            (image.Texture, image.CatchesPointer) = (DataWrangler.GetTexture(hasHeroes ? "Pictures/title" : "Pictures/title-empty"), false));
        return picture.AddComponent<TitlePicture>(title => title.GoesAside = hasHeroes);
    }

    protected override void OnFirstFrame() => Fit();

    protected override void OnFrame() => Fit();

    private void Fit()
    {
        var size = Object.Rect.Rect.Size;
        if (Picture.Texture is not { } picture || size.X <= 0 || size.Y <= 0) return;
        var whole = new SKSize(GoesAside ? picture.Width : picture.Height, picture.Height);
        var part = CoverPainter.FindPart(whole, new SKSize(size.X, size.Y));
        Picture.UvRect = new Rect(part.Left / picture.Width, 1 - part.Bottom / picture.Height, part.Width / picture.Width, part.Height / picture.Height);
    }
}
