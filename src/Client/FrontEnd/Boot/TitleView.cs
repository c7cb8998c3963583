using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Boot;

/// <summary>What the first screens share, so that they seem to be one: the title picture, the game's name and a ball that rolls to the kick-off.</summary>
internal sealed class TitleView
{
    private const float FootHeight = 172, WideWidth = 640;

    // The ball jumps above the ground.
    private const float BallRoom = 60;

    public readonly RollingBall Ball;
    public readonly Label Line;
    public readonly Label Build;

    /// <summary>Around the ball's way.</summary>
    public readonly SceneObject Room;

    public TitleView(SceneObject screen)
    {
        TitlePicture.Add(screen);
        var foot = screen.AddPanel("Foot", Theme.Panels.Glass with { Radius = 0, Border = 0 }).At(Anchor.Bottom, 0, 0, 0, FootHeight).Object;
        (foot.Rect.AnchorMin, foot.Rect.AnchorMax) = (Anchor.BottomLeft, Anchor.BottomRight);
        Room = new TitleStage(screen, WideWidth, FootHeight + BallRoom, 0).Room;
        var ground = Room.AddPanel("Ground", Theme.Panels.Glass).At(Anchor.Bottom, 0, 0, WideWidth, FootHeight).Object;
        Ball = RollingBall.Add(Room, "Progress");
        screen.WhenTurned(isWide =>
        {
            foot.SetActive(!isWide);
            ground.SetActive(isWide);
            Ball.At(Anchor.Bottom, 0, 104, isWide ? 560 : 640, 44);
        });
        Line = Room.AddLabel("Line", "", Theme.Texts.Heading with { Size = 32 }).At(Anchor.Bottom, 0, 32, 640, 52);
        Build = Room.AddLabel("Build", "", Theme.Texts.OnColor with { Size = 14, Color = Theme.Colors.Snow.WithAlpha(0.35f) }).At(Anchor.Bottom, 0, 6, 680, 24);
    }
}
