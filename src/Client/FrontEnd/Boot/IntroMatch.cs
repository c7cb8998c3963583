using Zendria.Client.Backend;
using Zendria.Client.MatchNetwork;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.FrontEnd.Boot;

/// <summary>
/// The first match of all is played on this machine, but is remembered like one in the first arena. However it went, the
/// backend pays it and counts it as a win.
/// </summary>
internal static class IntroMatch
{
    public static MatchInfo Record(MasterClient session, MatchSnapshot match)
    {
        var arena = session.Metagame.Arenas[0];
        var margin = Math.Sign(GameBootstrapper.lastHomeScore - GameBootstrapper.lastAwayScore);
        var home = session.TutorialRewards ?? Winner(arena);
        home.Outcome = 1;
        var wallet = session.Wallet.CopyFunds();
        // Those of the training are in it already.
        if (session.TutorialRewards is not null) VorizaMoneyValue.Subtract(wallet, home.RewardMoney ?? []);
        session.TutorialRewards = null;
        return new MatchInfo
        {
            ID = "", MySide = UserSide.Home, Origin = MatchMakingOrigin.Arena, Arena = arena, Stadium = match.CurrentStadium, Snapshot = match,
            Processed = true, FakeMatch = true, Terminated = true, AbortReason = AbortReason.Unknown, LastState = MatchState.MatchOver,
            StartTime = CoreClock.UtcNow.AddMinutes(-3), EndTime = CoreClock.UtcNow,
            EndState = margin switch { > 0 => EndStateType.HomeWon, < 0 => EndStateType.AwayWon, _ => EndStateType.Draw },
            Rewards = [home, new() { Outcome = -1, RewardMoney = [] }],
            PreMatchRating = [0, 0], PreMatchScores = [new(), new()], PreMatchWallet = wallet,
        };
    }

    /// <summary>Who leaves the training is paid like everybody else, but only hears of it when his match has been recorded.</summary>
    /// <returns>Whether there was something to add.</returns>
    public static bool TakeLateRewards(MatchInfo match)
    {
        if (!match.FakeMatch || match.Rewards is not [{ } known, _] || StaticData.masterClient is not { TutorialRewards: { } earned } session) return false;
        session.TutorialRewards = null;
        earned.Outcome = known.Outcome;
        match.Rewards[0] = earned;
        return true;
    }

    private static VorizaMatchRewards Winner(Arena arena) => new() { RewardMoney = [.. arena.MatchMoneyRewards], RewardExp = arena.MatchWinRating };
}
