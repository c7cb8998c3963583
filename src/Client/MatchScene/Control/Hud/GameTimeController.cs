/*
 * Shows the time left and warns near the end with a colour, a glow and a sound. It wakes when the
 * match raises gameInit; from then on each frame with a client reads GameTimeLeft, updates the
 * lowest time seen, and lets ColorFor choose the colour and trigger the other two. The last
 * frame's value is kept so that the sound isn't repeated.
 */
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>The match clock. It warns when the match is about to end.</summary>
public sealed class GameTimeController : Component
{
    public static readonly Color Resting = Theme.Colors.Stone, Running = Theme.Colors.Sun, Ending = Color.Hex(0xFF5A52);

    private const int WarningTime = 30;

    /// <summary>
    /// Starts high, so that the first Math.Min takes the clock's value.
    /// </summary>
    private int _minGameTime = 999999;
    private int _lastGameTime = -1;

    public Label? txtGameTime { get; set; }

    /// <summary>Why no time is shown.</summary>
    public Label? lblShootout { get; set; }

    public AlphaPulser? gameTimeGlow { get; set; }

    public Choreographer? gameTimeChoreo { get; set; }

    public void OnInit() => Enabled = true;

    protected override void OnCreated() => MatchDirector.Current.gameInit += OnInit;

    protected override void OnFrame()
    {
        if (MatchDirector.netClient is not { } client) return;
        var left = MatchDirector.Current.GameTimeLeft;
        // Stoppages don't bring the warning back.
        _minGameTime = MatchDirector.State is MatchState.TurnStaging or MatchState.Intro ? left : Math.Min(_minGameTime, left);
        var isShootout = MatchDirector.match.PenaltyShootoutMode;
        txtGameTime?.Text = isShootout ? "--:--" : Util.SecondsToHMS(left);
        txtGameTime?.Color = ColorFor(client, isShootout);
        // A shoot-out moves the dashes up to make room for the caption.
        txtGameTime?.Object.Rect.AnchoredPosition = new Vector2(0, isShootout ? 24 : 0);
        lblShootout?.Object.SetActive(isShootout);
        // Must follow ColorFor, which compares with the frame before: 31 and then 30 plays the
        // sound, 30 and then 30 doesn't.
        _lastGameTime = _minGameTime;
    }

    private Color ColorFor(GenericNetworkClient client, bool isShootout)
    {
        // Outside TurnStaging the clock looks at rest even when little time is left.
        if (client.State != MatchState.TurnStaging)
        {
            Glow(false);
            return Resting;
        }
        if (isShootout) return Running;
        var ends = _minGameTime <= WarningTime;
        Glow(ends);
        if (_minGameTime == WarningTime && _lastGameTime != WarningTime)
            MatchDirector.Current.gameAudioSource.PlayOnce(MatchDirector.Current.sounds.matchNearEnd);
        return ends ? Ending : Running;
    }

    private void Glow(bool on)
    {
        if (gameTimeGlow is { } glow && glow.Animating != on) glow.Animating = on;
    }
}
