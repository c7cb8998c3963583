/*
 * Builds the records through which a client sees a hosted match. Show finds which seat the asking
 * account has, decides from that whether the state of play goes into the record, and adds what
 * ShowState and Describe return. ShowState gives the phase, its clock and both sides' answers. A
 * quiet bot's refusal of a rematch is worked out from that clock at each call and stored nowhere.
 */
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;
using Zendria.Core.Simulation;

namespace Zendria.LocalBackend.Matches;

/// <summary>Shows matches as the client knows them. It merges each record into the last one: every member is always there.</summary>
internal static class MatchRecords
{
    private static readonly TimeSpan s_botsThinkOfRematch = TimeSpan.FromSeconds(10);

    /// <param name="match">The match.</param>
    /// <param name="account">Who looks. Before a side is ready to start it sees only who plays.</param>
    public static VorizaMatch Show(this HostedMatch match, string account)
    {
        var (home, away, referee) = (match.Seats[0], match.Seats[1], match.Referee);
        // Negative for an account without a seat. Such a viewer sees the play at once, and the
        // tests of side must come before any use of it as an index.
        var side = match.SideOf(account);
        var isShown = side < 0 || match.Seats[side].HasStarted;
        // With 180 at the start and 150 left, the record says 180000 in all, 150000 remaining and
        // 30000 elapsed.
        var gameLeft = referee.GameClock.RemainingTime * 1000L;
        var gameTime = referee.GameClock.StartingTime * 1000L;
        // The two states after "is" form one pattern, so isShown guards both. LastTurn is read
        // only in these states and must be set before the referee enters either. Goals, clocks and
        // descriptor are filled in even while the snapshot is withheld.
        return new()
        {
            Id = match.Id,
            HomeUserId = home.Account,
            HomeUser = home.User,
            AwayUserId = away.Account,
            AwayUser = away.User,
            MatchState = match.ShowState(),
            MatchStartTime = match.StartTime,
            MatchDurationMs = gameTime,
            ElapsedTimeMs = gameTime - gameLeft,
            RemainingTimeMs = gameLeft,
            MatchSnapshot = isShown ? match.Snapshot.SerializeCompleteStateToBinary(new ByteBuffer(), false, false, true).GetCompressedBase64() : null,
            TurnResult = isShown && referee.State is MatchState.TurnPlayback or MatchState.PostGoal
                ? referee.LastTurn!.SerializeToBinary(new ByteBuffer()).GetBase64()
                : null,
            HomeGoals = match.Snapshot.HomeScore,
            AwayGoals = match.Snapshot.AwayScore,
            HomeTeamCustomizations = home.User.Customizations,
            AwayTeamCustomizations = away.User.Customizations,
            Penalty = match.Snapshot.PenaltyMode,
            Spectators = match.Audience.Spectators,
            MatchDescriptor = match.Describe(botActive: side >= 0 && match.IsQuietBot(1 - side)),
            IsHomeBot = home.IsBot,
            IsAwayBot = away.IsBot,
        };
    }

    public static VorizaMatchState ShowState(this HostedMatch match)
    {
        var referee = match.Referee;
        // The state is cast by its number, so both enums must keep the same values for the same
        // states.
        return new()
        {
            State = (MState)referee.State,
            StartTime = referee.Clock.StartTime,
            DurationMSec = referee.Clock.LongestMs,
            RemainingTime = referee.Clock.MsLeft,
            AbortReason = referee.AbortReason,
            HomeRewards = match.Seats[0].Rewards,
            AwayRewards = match.Seats[1].Rewards,
            HomePenalty = ToAnswer(referee.Home.WantsShootout),
            AwayPenalty = ToAnswer(referee.Away.WantsShootout),
            HomeRematch = match.RematchAnswer(0),
            AwayRematch = match.RematchAnswer(1),
            NewMatchId = match.NewMatchId,
            TurnId = match.Snapshot.TurnID,
        };
    }

    /// <summary>
    /// A side that hasn't voted has null here, which must stay distinct from a no.
    /// </summary>
    private static Answer ToAnswer(bool? vote) => vote switch { true => Answer.Yes, false => Answer.No, _ => Answer.Unknown };

    /// <summary>Quiet bots refuse once they have thought about it.</summary>
    private static Answer RematchAnswer(this HostedMatch match, int side)
    {
        var clock = match.Referee.Clock;
        // LongestMs less MsLeft is the time already spent in this state. With 30000 in all, 20001
        // left is too early, while 20000 left makes 10000 and the bot refuses. The state is tested
        // too, since the same clock also times the other phases.
        var hasThought = clock.State == MatchState.MatchOver && clock.LongestMs - clock.MsLeft >= s_botsThinkOfRematch.TotalMilliseconds;
        // Until then a quiet bot shows its seat's own answer, as everybody else does.
        return match.IsQuietBot(side) && hasThought ? Answer.No : match.Seats[side].Rematch;
    }

    /// <param name="match">The match.</param>
    /// <param name="botActive">Whoever sees this wakes the bot in time. Only its opponent may.</param>
    private static MatchDescriptor Describe(this HostedMatch match, bool botActive) => new()
    {
        Stadium = match.Terms.Stadium,
        QueueId = "",
        Origin = match.Terms.Origin,
        HomeOriginId = match.Terms.OriginId,
        AwayOriginId = match.Terms.OriginId,
        MatchPrice = [VorizaMoneyValue.MakeCoins(match.Terms.Fee)],
        MatchMoneyRewards = [VorizaMoneyValue.MakeCoins(match.Terms.Prize)],
        MatchItemRewards = [],
        AllowStandardMatchRewards = match.Terms.Arena != null,
        MatchWinRating = match.Terms.Arena?.Win ?? 0,
        MatchLoseRating = match.Terms.Arena?.Lose ?? 0,
        BotType = match.Terms.BotType,
        BotActive = botActive,
        BotSide = match.Seats[0].IsBot ? FieldSide.Home : FieldSide.Away,
        BotHome = match.Seats[0].IsBot,
    };
}
