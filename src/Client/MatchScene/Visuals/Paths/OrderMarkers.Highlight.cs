/*
 * Tints the dots that ShowRun and ShowKick have laid, so that the sweep's pulse passes along a
 * player's run and kick in the same rhythm.
 */
using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Paths;

internal sealed partial class OrderMarkers
{
    private static readonly Color s_faintWhite = new(1, 1, 1, 0.25f);

    public void Highlight(PlayerInstance player, HighlightSweep sweep)
    {
        if (_line.ActiveSelf) HighlightRun(player, sweep);
        for (var i = 0; i < Math.Min(player.KickQueueLength, DotMax); i++)
        {
            var pulse = i == sweep.Step && sweep.IsOnKick ? sweep.Pulse : 0;
            _kickDots[i].Material.Color = Color.Lerp(s_faintWhite, Color.White, pulse);
        }
    }

    private void HighlightRun(PlayerInstance player, HighlightSweep sweep)
    {
        // A kick takes the first step, so a kicker's run starts one later: its dot 0 lights at
        // sweep step 1.
        var (last, start) = (player.MoveQueueLength - 1, player.IsKicking ? 1 : 0);
        for (var i = 0; i <= Math.Min(last, DotMax - 1); i++)
        {
            var pulse = i + start == sweep.Step && !player.Action.Powerup.ActionDelay ? sweep.Pulse : 0;
            // The last dot would hide the arrow's head.
            _runDots[i].Material.Color = Color.Lerp(i == last ? MatchDirector.TRANSPARENT_WHITE : _color, Color.White, pulse);
            // Where the run meets the ball the dot also swells, at full pulse to 0.025 * 1.75 =
            // 0.04375.
            _runDots[i].Transform.LocalScale = new Vector3(0.025f * (1 + (sweep.MeetsBall(player, i) ? 0.75f * pulse : 0)));
        }
    }
}
