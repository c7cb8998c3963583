namespace Zendria.Client.Ui.Effects;

/// <summary>The game's title picture. It fills the screen whatever its shape, and the goal stays in the middle.</summary>
public sealed class TitlePicture : Component
{
    // As a share of the width.
    private const float Aside = 0.14f;

    private RawImage Picture => field ??= Need(Object.GetComponent<RawImage>());

    /// <summary>With the heroes of the first screens, or with room for others.</summary>
    public static TitlePicture Add(SceneObject screen, bool hasHeroes = true)
    {
        var picture = screen.AddGroup("Title picture");
        picture.AddComponent<RawImage>(image =>
            (image.Texture, image.CatchesPointer) = (DataWrangler.GetTexture(hasHeroes ? "Pictures/title" : "Pictures/title-empty"), false));
        return picture.AddComponent<TitlePicture>();
    }

    /// <summary>In a wide window the heroes go aside, for a card. What is then missing of the picture is its mirror image.</summary>
    /// <returns>For all that goes with them.</returns>
    public static SceneObject AddWithRoom(SceneObject screen)
    {
        var (rest, heroes) = (screen.AddGroup("Rest"), screen.AddGroup("Heroes"));
        Add(rest);
        Add(heroes);
        rest.Transform.LocalScale = new Vector3(-1, 1, 1);
        screen.WhenTurned(isWide =>
        {
            var end = isWide ? 1 - Aside : 1;
            (heroes.Rect.AnchorMin, heroes.Rect.AnchorMax) = (new Vector2(end - 1, 0), new Vector2(end, 1));
            (rest.Rect.AnchorMin, rest.Rect.AnchorMax) = (new Vector2(end, 0), new Vector2(end + 1, 1));
            rest.SetActive(isWide);
        });
        return heroes;
    }

    protected override void OnFirstFrame() => Fit();

    protected override void OnFrame() => Fit();

    private void Fit()
    {
        var size = Object.Rect.Rect.Size;
        if (size.X <= 0 || size.Y <= 0) return;
        // The picture is a square. It lies just where the game's first one does.
        var part = size / Math.Max(size.X, size.Y);
        Picture.UvRect = new Rect((1 - part.X) / 2, (1 - part.Y) * CoverPainter.CutBelow, part.X, part.Y);
    }
}
