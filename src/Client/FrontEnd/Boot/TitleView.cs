namespace Zendria.Client.FrontEnd.Boot;

/// <summary>What the first screens share, so that they seem to be one: the title picture, the game's name and a ball that rolls to the kick-off.</summary>
internal sealed class TitleView
{
    public readonly RollingBall Ball;
    public readonly Label Line;
    public readonly Label Build;

    public TitleView(SceneObject screen)
    {
        TitlePicture.Add(screen);
        GameLogo.Add(screen, LocMan.Get("GAME_NAME"));
        Ball = RollingBall.Add(screen, "Progress").At(Anchor.Bottom, 0, 150, 560, 44);
        Line = screen.AddLabel("Line", "", Theme.Texts.Heading with { Size = 32 }).At(Anchor.Bottom, 0, 74, 640, 52);
        Build = screen.AddLabel("Build", "", Theme.Texts.OnColor with { Size = 14, Color = Theme.Colors.Snow.WithAlpha(0.35f) }).At(Anchor.Bottom, 0, 12, 680, 24);
    }
}
