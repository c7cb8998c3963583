/*
 * Each frame moves a drawn share towards Progress and places the ball and the fill behind it from
 * that share. Add builds the track, the fill and the ball and hands the last two to the component.
 * Setting Progress makes the ball roll there, while Put sets goal and drawn share together and so
 * jumps.
 */
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Boot;

/// <summary>A progress bar along which a ball rolls. As long as there is no progress, it is juggled at the start.</summary>
public sealed class RollingBall : Component
{
    private const float Size = 92, Inset = 6;

    /// <summary>Shares of the way left, per second.</summary>
    private const float Haste = 9;

    private const float JuggleHeight = 64, JugglesPerSecond = 1.4f;

    private static readonly PanelStyle s_track = Theme.Panels.Bar with { BorderColor = Theme.Colors.Sky };

    private float _shown;
    private float _juggle;

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; set; }

    private RectTransform Ball { get => Need(field); set; }

    private RectTransform Fill { get => Need(field); set; }

    public static RollingBall Add(SceneObject parent, string name)
    {
        var track = parent.AddPanel(name, s_track).Object;
        var fill = track.AddPanel("Fill", Theme.Panels.BarFill).Object.Rect;
        var ball = track.AddIcon(IconSet.Ball).Centered(Anchor.Left, 0, 0, Size, Size).Object.Rect;
        return track.AddComponent<RollingBall>(added => (added.Ball, added.Fill) = (ball, fill));
    }

    /// <summary>Without rolling there.</summary>
    public void Put(float progress)
    {
        Progress = _shown = progress;
        Show();
    }

    protected override void OnFrame()
    {
        // Min keeps a frame longer than 1/9 second from carrying the ball past its goal.
        _shown += (Progress - _shown) * Math.Min(1, Haste * App.Clock.Delta);
        // Full juggling while Progress is 0; after that it fades out within a quarter of a second.
        _juggle = Progress > 0 ? Math.Max(0, _juggle - 4 * App.Clock.Delta) : 1;
        Show();
    }

    private void Show()
    {
        var way = Object.Rect.Rect.Width - Size / 2;
        var x = Size / 4 + way * _shown;
        var phase = App.Clock.RealTime * JugglesPerSecond % 1;
        // The factor 4 * phase * (1 - phase) is 0 at both ends and 1 at half, so the ball peaks at
        // 64.
        Ball.AnchoredPosition = new Vector2(x, _juggle * JuggleHeight * 4 * phase * (1 - phase));
        // Way over radius is the angle in radians, so the ball rolls without slipping.
        Ball.LocalAngles = new Vector3(0, 0, -Util.RadToDeg(x / (Size / 2) + _juggle * App.Clock.RealTime));
        Fill.Object.SetActive(_shown > 0);
        Fill.Stretch(Inset, Inset, Math.Max(Inset, Object.Rect.Rect.Width - x), Inset);
    }
}
