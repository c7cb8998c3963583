using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Paths;

// A highlight runs along all orders at once, half a second for each step: it shows what happens at the same time.
public sealed partial class ActionPathsManager
{
    private const int QuietSteps = 2;

    private int _curDot;
    private float _phase;

    protected override void OnFrame() => AnimatePathDots();

    private void AnimatePathDots()
    {
        var match = MatchDirector.match;
        var kicker = match.PlayerWithBall is { Action.IsKicking: true } holder ? holder : null;
        Advance(LongestOrder(match) + QuietSteps);
        var sweep = new HighlightSweep(_curDot, Math.Clamp(MathF.Sin(_phase * MathF.PI), 0, 1), kicker);
        foreach (var team in _markers)
        foreach (var markers in team)
            if (match.GetPlayer(markers.Code) is { } player) markers.Highlight(player, sweep);
    }

    private void Advance(int steps)
    {
        _phase += 2 * App.Clock.Delta * MatchDirector.timescale;
        if (_phase > 1) (_phase, _curDot) = (_phase - 1, _curDot + 1);
        // The orders may have become shorter meanwhile.
        if (_curDot >= steps) _curDot = 0;
    }

    private int LongestOrder(MatchSnapshot match)
    {
        var longest = 0;
        foreach (var team in _markers)
        foreach (var markers in team)
            if (match.GetPlayer(markers.Code) is { } player)
                longest = Math.Max(longest, Math.Max(player.MoveQueueLength + (player.IsKicking ? 1 : 0), player.KickQueueLength));
        return longest;
    }
}
