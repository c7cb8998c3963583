/*
 * Runs matches through BotReferee to check how the referee moves from state to state. Sides leave
 * a state by answering, through Go, Submit or Confirm, or when its time is up, and a side that
 * never starts gets the match aborted. The tests read the state after whole seconds, so the
 * lengths they pass in decide the step at which a change must show.
 */
using Zendria.Core.Referee;
using Zendria.Core.Simulation.Bots;
using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Tests.Referee;

public sealed class MatchRefereeTests
{
    /// <summary>
    /// BotReferee expects registered customizations, so this has to run before a test creates one.
    /// </summary>
    public MatchRefereeTests() => KickOff.RegisterEmptyCustomization();

    [Fact]
    public void Two_bots_play_a_match_to_its_end()
    {
        var match = new BotReferee(1);
        // The bound makes a match that gets stuck fail at the assertion instead of looping for
        // ever.
        for (var i = 0; i < 1000 && !match.Referee.IsEnded; i++)
        {
            match.Wait(1);
            match.Go();
        }
        var end = match.Match.HomeScore.CompareTo(match.Match.AwayScore) switch { > 0 => EndStateType.HomeWon, < 0 => EndStateType.AwayWon, _ => EndStateType.Draw };
        Assert.Equal((true, MatchState.MatchOver, end), (match.Referee.IsEnded, match.Referee.State, match.Referee.EndState));
    }

    [Fact]
    public void Late_bots_answer_when_the_time_is_up()
    {
        var match = new BotReferee(1, lengths: new StateLengths { NotStarted = 5, PreIntroSync = 7 });
        match.Wait(4);
        Assert.Equal(MatchState.NotStarted, match.Referee.State);
        match.Wait(1);
        Assert.Equal(MatchState.PreIntroSync, match.Referee.State);
        // 7 seconds of PreIntroSync and then the intro lead to turn 0. A further TurnTime ends its
        // staging and raises the turn number to 1.
        match.Wait(7 + match.Match.Rules.IntroTime);
        Assert.Equal((MatchState.TurnStaging, 0), (match.Referee.State, match.Match.TurnID));
        match.Wait(match.Match.Rules.TurnTime);
        Assert.Equal((MatchState.TurnPlayback, 1), (match.Referee.State, match.Match.TurnID));
    }

    [Fact]
    public void A_bot_sees_the_orders_of_the_turn_it_plans()
    {
        var match = new BotReferee(1);
        var bot = new CuriousBot();
        (match.Referee.Home.Bot, match.Referee.Away.Bot) = (null, bot);
        match.Go();
        match.Go();
        match.Go();
        // The away bot is asked before home has given orders. It must not plan yet, so Seen stays
        // null until Submit and Update.
        match.Referee.AnswerForBot(1);
        var runner = match.Match.GetPlayer(0, 3) ?? throw new InvalidOperationException("No player.");
        var (x, y) = (runner.PosX, runner.PosY - 1);
        var order = new JObject { ["mid"] = "H4", ["action"] = new JObject { ["moveX"] = x, ["moveY"] = y } };
        Assert.Null(bot.Seen);
        Assert.True(match.Referee.Submit(0, [order]));
        match.Referee.Update();
        Assert.Equal(new FPoint(x, y), bot.Seen);
    }

    [Theory]
    [InlineData(false, AbortReason.BothTimedOut)]
    [InlineData(true, AbortReason.AwayTimedOut)]
    public void A_match_that_a_side_never_starts_is_called_off(bool homeStarts, AbortReason reason)
    {
        var match = new BotReferee(1, lengths: new StateLengths { NotStarted = 5 });
        match.Referee.Home.Bot = match.Referee.Away.Bot = null;
        if (homeStarts) match.Referee.Confirm(0, MatchState.NotStarted);
        // The 5 seconds pass without an abort, which comes at 20, 15 seconds later.
        match.Wait(19);
        Assert.Equal(MatchState.NotStarted, match.Referee.State);
        match.Wait(1);
        Assert.Equal((MatchState.MatchAborted, reason), (match.Referee.State, match.Referee.AbortReason));
        match.Wait(25);
        Assert.True(match.Referee.IsEnded);
    }

    private sealed class CuriousBot : AIPlayer
    {
        public FPoint? Seen { get; private set; }

        public bool IsInitialized => true;

        public void Initialize(UserTeam? team, MatchSnapshot? match, UserSide side)
        {
        }

        /// <summary>
        /// Index 3 is H4, the player whom the test orders to move.
        /// </summary>
        public void PlayTurn(IReadOnlyList<PlayerAction>? actions) => Seen = actions?[3].MoveTarget;
    }
}
