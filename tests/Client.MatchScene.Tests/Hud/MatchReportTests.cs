/*
 * Checks which analytics events a match sends and what they contain, depending on the launch mode
 * and the user's side. Begin sets both on a fresh scene and empties the notes; the tests then call
 * the director's Push methods and read what was noted.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Tests.Hud;

public sealed class MatchReportTests
{
    private readonly ReportNotes _reports = [];

    [Theory]
    [InlineData(GameBootstrapper.LaunchMode.LocalPractice, UserSide.Home, QAEv.PracticeMatchStart, QAEv.PracticeMatchAbort)]
    [InlineData(GameBootstrapper.LaunchMode.InfrastructureNetwork, UserSide.Spectator, QAEv.SpectateStart, QAEv.SpectateAbort)]
    public void A_match_is_reported_at_its_start_and_once_more(GameBootstrapper.LaunchMode mode, UserSide side, QAEv start, QAEv abort)
    {
        using var game = Begin(mode, side);
        HudFixture.Scene.PushMatchStartAnalytics();
        HudFixture.Scene.PushMatchAbortedAnalytics();
        // The match has already been reported as aborted, so its end adds nothing: two events from
        // three calls.
        HudFixture.Scene.PushMatchEndAnalytics();
        Assert.Equal([start, abort], _reports.Select(static report => report.Event));
        Assert.Equal(UIManager.BuildID, _reports[0].Data["client.buildNumber"]);
    }

    [Fact]
    public void The_away_players_own_result_is_the_away_sides()
    {
        using var game = Begin(GameBootstrapper.LaunchMode.InfrastructureNetwork, UserSide.Away);
        // Only the away side gets nine passes, so a report that took the home side's figures would
        // be noticed.
        HudFixture.Match.AwayStats.Passes = 9;
        HudFixture.Scene.PushMatchEndAnalytics();
        // Single fails on a second report as well as on none.
        var (ev, data) = Assert.Single(_reports);
        Assert.Equal((QAEv.HumanMatchEnd, 1, 9), (ev, data["match.myGoals"], data["match.myPasses"]));
        // The order of the keys is compared too, not only their presence.
        Assert.Equal(
            ["match.matchId", "match.myGoals", "match.timeElapsed", "match.turnCount", "match.myEmotes", "match.myShotsOnTarget",
                "match.myXP", "match.myTurnTime", "match.myPasses", "match.myPowerups"],
            data.Keys);
    }

    [Fact]
    public void A_debug_match_is_nobodys_business()
    {
        using var game = Begin(GameBootstrapper.LaunchMode.LocalDebug, UserSide.Home);
        HudFixture.Scene.PushMatchStartAnalytics();
        HudFixture.Scene.PushMatchEndAnalytics();
        Assert.Empty(_reports);
    }

    private HudFixture Begin(GameBootstrapper.LaunchMode mode, UserSide side)
    {
        // The scene has to exist before mode and side are set. Whatever was noted while it started
        // is cleared afterwards, so the tests count their own reports only.
        var game = new HudFixture();
        (GameBootstrapper.launchMode, MatchDirector.MySide) = (mode, side);
        _reports.Clear();
        return game;
    }
}
