using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Boot;

/// <summary>What the first screens share, so that they seem to be one: the title picture, the game's name and a ball that rolls to the kick-off.</summary>
internal sealed class TitleView
{
    private const float FootHeight = 172;

    public readonly RollingBall Ball;
    public readonly Label Line;
    public readonly Label Build;

    public TitleView(SceneObject screen)
    {
        TitlePicture.Add(screen);
        GameLogo.Add(screen, LocMan.Get("GAME_NAME"));
        // Ground of its own: in a wide window the heroes stand this low.
        var foot = screen.AddPanel("Foot", Theme.Panels.Glass with { Radius = 0, Border = 0 }).At(Anchor.Bottom, 0, 0, 0, FootHeight).Object;
        (foot.Rect.AnchorMin, foot.Rect.AnchorMax) = (Anchor.BottomLeft, Anchor.BottomRight);
        var column = foot.AddColumn();
        Ball = RollingBall.Add(column, "Progress");
        (Ball.Object.Rect.AnchorMax, Ball.Object.Rect.OffsetMin, Ball.Object.Rect.OffsetMax) = (Anchor.BottomRight, new Vector2(40, 104), new Vector2(-40, 148));
        Line = column.AddLabel("Line", "", Theme.Texts.Heading with { Size = 32 }).At(Anchor.Bottom, 0, 32, 640, 52);
        Build = column.AddLabel("Build", "", Theme.Texts.OnColor with { Size = 14, Color = Theme.Colors.Snow.WithAlpha(0.35f) }).At(Anchor.Bottom, 0, 6, 680, 24);
    }
}
