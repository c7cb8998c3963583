using SkiaSharp;

namespace Zendria.Client.Ui.Effects;

/// <summary>The game's title picture. It fills the screen whatever its shape, and lies just where the game's first one does.</summary>
public sealed class TitlePicture : RawImage
{
    /// <summary>In a wide window the goal goes aside with the heroes, for what stands beside them. Otherwise it stays in the middle.</summary>
    public bool GoesAside { get; set; }

    protected override int Look => GoesAside ? 1 : 0;

    /// <summary>With the heroes of the first screens, or with room for others.</summary>
    public static TitlePicture Add(SceneObject screen, bool hasHeroes = true) => screen.AddGroup("Title picture").AddComponent<TitlePicture>(picture =>
    {
        picture.Texture = DataWrangler.GetTexture(hasHeroes ? "Pictures/title" : "Pictures/title-empty");
        (picture.GoesAside, picture.CatchesPointer) = (hasHeroes, false);
    });

    protected override Rect FindPart(SKSize space)
    {
        if (Texture is not { } picture) return UvRect;
        var part = CoverPainter.FindPart(new SKSize(GoesAside ? picture.Width : picture.Height, picture.Height), space);
        return new Rect(part.Left / picture.Width, 1 - part.Bottom / picture.Height, part.Width / picture.Width, part.Height / picture.Height);
    }
}
