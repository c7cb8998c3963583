/*
 * Writes a match's statistics into the bars, one row after the other. Fill dyes the bars, then
 * calls its local functions, which share the row counter and take the next free bar each time.
 * Rows that the rules leave out take no bar, so the later ones move up, and the bars left over are
 * hidden at the end.
 */
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>What both sides have achieved, in one bar for each kind.</summary>
internal static class StatsTable
{
    /// <param name="isFlipped">The away side stands on the left.</param>
    public static void Fill(IReadOnlyList<MatchStatBar> bars, MatchSnapshot match, TeamColors homeColors, TeamColors awayColors, bool isFlipped)
    {
        // The colours are already put in order for left and right here. The values below stay in
        // the order home, away, because MatchStatBar.Set swaps them itself.
        var (left, right) = isFlipped ? BarColors.Choose(awayColors, homeColors) : BarColors.Choose(homeColors, awayColors);
        foreach (var bar in bars) bar.Dye(left, right);
        var (home, away) = (match.HomeStats, match.AwayStats);
        var row = 0;
        // With 1 against 7 the home side has 12.5 percent, which is rounded to 12, and the away
        // side gets the remaining 88. Taking the rest instead of rounding twice keeps the sum at
        // 100. With no possession at all it is 50 each.
        var possession = PossessionOf(home.BallPossesion, away.BallPossesion);
        Set("GAME_STAT_BALL_POSSESION", possession, 100 - possession);
        Set("GAME_STAT_SHOTS_ON_TARGET", home.ShotsOnTarget, away.ShotsOnTarget);
        Set("GAME_STAT_PASSES", home.Passes, away.Passes);
        if (match.Rules.PowerupsEnabled) Set("GAME_STAT_POWERUPS_USED", home.PowerupsUsed, away.PowerupsUsed);
        SetTexts("GAME_STAT_TURN_SPEED", SecondsLeft(home, match), SecondsLeft(away, match), SpeedText);
        if (match.Rules.XPEnabled) Set("GAME_STAT_XP_EARNED", home.XPEarned, away.XPEarned);
        // Set has switched on the rows in use; this also hides those left from an earlier, longer
        // table.
        for (var i = 0; i < bars.Count; i++) bars[i].Object.SetActive(i < row);

        void Set(string title, int left, int right) => SetTexts(title, left, right, static value => $"{value}");

        void SetTexts(string title, float left, float right, Func<float, string> write)
        {
            // Once the bars run out, further rows are dropped.
            if (row < bars.Count) bars[row++].Set(LocMan.Get(title), write(left), write(right), left, right, isFlipped);
        }
    }

    // Halves go to the even neighbour.
    private static int PossessionOf(int home, int away) =>
        home + away < 1 ? 50 : (int)Math.Round(home * 100.0 / (home + away), MidpointRounding.ToEven);

    /// <summary>How long before the end of a turn the side was ready, on average.</summary>
    private static float SecondsLeft(MatchSnapshot.TeamStats side, MatchSnapshot match) => (float)side.TurnTime / Math.Max(match.TurnID, 1);

    private static string SpeedText(float seconds) => LocMan.Format("GENERIC_STR_SECOND_S", LocMan.FormatFraction((int)seconds, "0.0"));
}
