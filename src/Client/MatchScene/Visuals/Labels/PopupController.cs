using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Visuals.Labels;

/// <summary>A short text that floats up from a place on the pitch, and then ends its object.</summary>
public sealed partial class PopupController : Component
{
    private const float ToldSeconds = 4;

    // What weighs less is soon old news.
    private const float Passing = 0.5f;

    // While the next turn is planned, the players are small again: the words mustn't hide half of them.
    private const float PlanningWeight = 0.5f, ShrinkSpeed = 0.8f;

    private float _phase;

    // Not the answer to a press.
    private bool _tellsOfPlay;

    public Label? myText { get; set; }

    /// <summary>For words that are about one player.</summary>
    internal Callout? Frame { get; set; }

    /// <summary>The one that shows the place.</summary>
    public Camera? myCamera { get; set; }

    public RectTransform? canvasRect { get; set; }

    public Vector3 startingPos { get; set; }

    /// <summary>Seconds from the beginning to the end.</summary>
    public float speed { get; set; } = 2;

    /// <summary>How far the text rises, in the world.</summary>
    public Vector3 ascend { get; set; } = Vector3.UnitY;

    public bool glowing { get; set; }

    /// <summary>Its share of the full size: what happens all the time is told in passing.</summary>
    public float weight { get; set; } = 1;

    /// <summary>Told at the edge of the picture, too, if its player is beside it.</summary>
    public bool staysInSight { get; set; }

    /// <summary>Makes room for what matters more now.</summary>
    public void Leave() => _phase = Math.Max(_phase, 0.9f);

    /// <summary>Follows a player, and tells whose deed it was.</summary>
    /// <param name="player">The hero.</param>
    /// <param name="colors">Of his side.</param>
    /// <param name="reason">Half a line, or empty.</param>
    public void TellOf(PlayerManager player, TeamColors colors, string reason = "")
    {
        Frame?.Show(player, TextSize, colors, reason);
        (speed, ascend) = (weight < Passing ? ToldSeconds / 2 : ToldSeconds, Vector3.Zero);
        Float();
    }

    /// <summary>The room that the words take on the canvas at their largest.</summary>
    internal Vector2 TextSize => myText is { } text ? new Vector2(text.PreferredWidth, text.PreferredHeight) : Vector2.Zero;

    /// <summary>What it covers of the canvas at its largest.</summary>
    internal Rect Room
    {
        get
        {
            var (width, below, above) = Reach;
            return new Rect(Object.Rect.AnchoredPosition - new Vector2(width / 2, below) * weight, new Vector2(width, below + above) * weight);
        }
    }

    private (float Width, float Below, float Above) Reach =>
        Told is { } told ? (told.Width, told.Rise, told.Above) : (TextSize.X, TextSize.Y / 2, TextSize.Y / 2);

    private Callout? Told => Frame is { Player: not null } ? Frame : null;

    // After the camera has moved.
    public override int Order => 10;

    public void SetText(string text) => myText?.Text = text;

    public void SetTextColor(Color color) => myText?.Color = color;

    protected override void OnFirstFrame()
    {
        _tellsOfPlay = Told != null || MatchDirector.State == MatchState.TurnPlayback;
        Float();
    }

    protected override void OnFrame()
    {
        if (Told is { IsOutdated: true }) Leave();
        if (_tellsOfPlay && MatchDirector.State == MatchState.TurnStaging && weight > PlanningWeight) weight = Math.Max(weight - ShrinkSpeed * App.Clock.Delta, PlanningWeight);
        _phase += App.Clock.Delta / speed;
        if (_phase < 1) Float();
        else Object.Destroy();
    }

    private void Float()
    {
        if (myCamera.OrNone() is not { IsRunning: true } camera) return;
        var eased = Theme.Motions.Settle(_phase);
        var size = MathF.Sin(eased * MathF.PI);
        if (Told is { } told)
        {
            // Long enough to be read.
            size = Math.Min(size * 7, 1);
            startingPos = told.Target;
        }
        Transform.LocalScale = new Vector3(size * weight);
        Place(camera.WorldToViewport(startingPos + ascend * _phase));
        if (glowing) SetTextColor(Util.xpColor(App.Clock.RealTime * 2));
        if (eased > 0.5f && myText is { } text) text.Color = text.Color.WithAlpha(size);
    }
}
