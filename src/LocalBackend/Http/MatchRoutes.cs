/*
 * Carries players and watchers through a match, from entering it to a rematch or leaving. Handlers
 * for players begin with FindOwn, which refuses anybody without a side; those open to watchers use
 * Find, which adds them to the audience. Changes go to the match's Referee or Seats, and
 * Matches.Update follows where the match has to move on. Most replies end in Show, the match as
 * the calling account gets it. Side 0 is home and 1 is away, so the opponent is 1 - side, and a
 * negative side means no player.
 */
using Zendria.Core.Simulation;

namespace Zendria.LocalBackend.Http;

/// <summary>
/// Playing and watching. The client repeats what wasn't answered in time: whatever the match has already had changes
/// nothing, and gets the match as it is now.
/// </summary>
internal static class MatchRoutes
{
    public static void Add(RouteTable routes)
    {
        routes.Post("match/start", Start);
        routes.Post("match/skip", Skip);
        routes.Post("match/submit-turn", SubmitTurn);
        routes.Post("match/bot-submit", SubmitForBot);
        routes.Get("match/check-state", CheckState);
        routes.Post("match/activate-penalty", VoteForShootout);
        routes.Post("match/rematch", AnswerRematch);
        routes.Get("match/leave", Leave);
        routes.Post("match/spectate", Watch);
        routes.Post("match/send-message/{id}", SendMessage, RequestCost.ReachesOthers);
        routes.Post("match/record-logs", RecordLogs);
        routes.Get("match/{id}", Show);
    }

    /// <summary>For a rematch this is the beginning.</summary>
    private static Reply Show(Call call)
    {
        // Find has already made a watcher of anybody without a side; only players enter.
        var match = Find(call, call.Id("id"));
        if (match.SideOf(call.Account) is >= 0 and var side) call.World.Matches.Enter(match, side);
        return Show(call, match);
    }

    /// <summary>Without a state it only asks for the match: that is how friendly ones begin, and how somebody returns.</summary>
    private static Reply Start(Call call)
    {
        var (match, side) = FindOwn(call);
        call.World.Matches.Enter(match, side);
        // While CanReturn says no, the client is told to wait and has to ask again. With any state
        // number the start counts as confirmed; the number itself isn't read.
        if (call.Text("stateNumber") == "") return MissedMatches.CanReturn(call.Account, match) ? Show(call, match) : new() { Status = ReplyStatus.Wait };
        match.Seats[side].HasStarted = true;
        return Confirm(call, match, side, MatchState.NotStarted);
    }

    private static Reply Skip(Call call)
    {
        var (match, side) = FindOwn(call);
        // The turn is read only from TurnPlayback on, so earlier states can leave it out. With the
        // snapshot at turn 7, a skip for turn 6 still counts and one for turn 5 is old. An old
        // skip confirms nothing and gets the present match.
        var state = (MatchState)call.Number("stateNumber");
        // One that has stood still for long is of an earlier turn: he hasn't seen this one yet.
        var isOld = state >= MatchState.TurnPlayback && call.Number("turnId") < match.Snapshot.TurnID - 1;
        // The others need more than a confirmation, or end by time.
        return !isOld && state is MatchState.PreIntroSync or MatchState.Intro or MatchState.TurnPlayback or MatchState.PostGoal
            ? Confirm(call, match, side, state)
            : Show(call, match);
    }

    private static Reply SubmitTurn(Call call)
    {
        var (match, side) = FindOwn(call);
        // With the snapshot at turn 7, only turn 8 is new, and only during staging and before this
        // side has submitted. A repeated submission fails this test and gets the match instead of
        // an error.
        var isNew = match.Referee.State == MatchState.TurnStaging && !match.Referee[side].HasSubmitted && call.Number("turnId") == match.Snapshot.TurnID + 1;
        if (!isNew) return Show(call, match);
        // Comes before the seat changes hands, so a refused turn doesn't move the player to this
        // start.
        if (!TrySubmit(match, side, call.Text("turn"))) throw new RefusedException("Invalid submit");
        // Wherever he has played before.
        match.Seats[side].Start = call.Start;
        call.World.Matches.Update(match);
        return Show(call, match);
    }

    /// <summary>
    /// False stands both for a turn the referee rejects and for text that can't be read, so the
    /// caller refuses both alike.
    /// </summary>
    private static bool TrySubmit(HostedMatch match, int side, string turn)
    {
        try
        {
            return match.Referee.Submit(side, JsonText.ParseArray(turn));
        }
        catch (Exception fault)
        {
            // Nothing of it was taken over.
            Log.Warning($"A turn can't be read: {fault.Message}");
            return false;
        }
    }

    private static Reply SubmitForBot(Call call)
    {
        var (match, side) = FindOwn(call);
        // The state must still be the current one. A late or repeated request for an earlier state
        // therefore can't make the bot answer the next one.
        if (match.IsQuietBot(1 - side) && match.IsPlaying && call.Number("stateNumber") == (int)match.Referee.State)
        {
            match.Referee.AnswerForBot(1 - side);
            call.World.Matches.Update(match);
        }
        return new();
    }

    private static Reply CheckState(Call call)
    {
        // A player's poll also shows that he is there: it clears the call to his seat and can move
        // the seat to this start. A watcher's poll leaves the seats alone.
        var match = Find(call, call.Text("matchId"));
        if (match.SideOf(call.Account) is >= 0 and var side)
        {
            var seat = match.Seats[side];
            seat.IsCalled = false;
            // One at a second computer may only have been called here, too.
            if (!call.World.GameStarts.HoldsSeat(call.Account, seat.Start)) seat.Start = call.Start;
        }
        var state = match.ShowState();
        // As with events: what has left may still get lost.
        int? heard = call.Text("heard") == "" ? null : call.Number("heard");
        // False for none and for 0. It precedes Unheard, so that what the client confirms now
        // isn't sent again.
        if (heard > 0) match.Audience.Hear(call.Account, heard.Value);
        var (messages, last) = match.Audience.Unheard(call.Account);
        // Messages count as heard in one of two ways. A client that sends "heard" confirms them
        // itself with a later poll, even if it sends 0 now; for one that doesn't, they count once
        // the reply has left.
        return new()
        {
            ["state"] = new JValue((int)state.State),
            ["turn-id"] = new JValue(state.TurnId),
            ["home-responded"] = new JValue(match.Referee.IsReady(0)),
            ["away-responded"] = new JValue(match.Referee.IsReady(1)),
            ["home-left"] = new JValue(match.Seats[0].HasLeft),
            ["away-left"] = new JValue(match.Seats[1].HasLeft),
            ["home-late"] = new JValue(match.Seats[0].IsLate),
            ["away-late"] = new JValue(match.Seats[1].IsLate),
            ["last-meeting"] = new JValue(match.IsLastMeeting),
            ["home-penalty"] = new JValue((int)state.HomePenalty),
            ["away-penalty"] = new JValue((int)state.AwayPenalty),
            ["home-rematch"] = new JValue((int)state.HomeRematch),
            ["away-rematch"] = new JValue((int)state.AwayRematch),
            ["new-match-id"] = new JValue(state.NewMatchId),
            ["messages"] = messages,
            ["last"] = new JValue(last),
            Delivered = heard != null || messages.Count == 0 ? null : () => match.Audience.Hear(call.Account, last),
        };
    }

    private static Reply VoteForShootout(Call call)
    {
        var (match, side) = FindOwn(call);
        // A booked match ignores the vote, but is still updated and shown.
        if (!match.IsBooked)
        {
            match.Seats[side].IsLate = call.Flag("late");
            match.Referee.VoteForShootout(side, call.Flag("activate"));
        }
        call.World.Matches.Update(match);
        return new() { ["match-state"] = match.ShowState() };
    }

    private static Reply AnswerRematch(Call call)
    {
        var (match, side) = FindOwn(call);
        call.World.Matches.AnswerRematch(match, side, call.Flag("activate"));
        return new();
    }

    private static Reply Leave(Call call)
    {
        // Get, not Find: Find would put a leaving watcher back into the audience.
        var match = call.World.Matches.Get(call.Text("matchId"));
        match.Audience.Leave(call.Account);
        if (match.SideOf(call.Account) is >= 0 and var side)
        {
            // Read before Leave, which may end the match; afterwards it couldn't be told whether
            // it was still running.
            var isPlaying = match.IsPlaying;
            match.Leave(side);
            call.World.Matches.Update(match);
            // What had ended before he still has to hear.
            if (isPlaying) call.World.MissedMatches.Close(call.Account, match.Id);
        }
        return new() { ["state"] = match.ShowState(), ["group"] = Groups.ToJson(call.World.Groups.Of(call.World.Accounts.Get(call.Account))) };
    }

    private static Reply Watch(Call call) => Show(call, Find(call, call.Text("matchId")));

    private static Reply SendMessage(Call call)
    {
        var match = Find(call, call.Id("id"));
        // The text is checked before a sticker is taken, and the sticker is taken before anything
        // is said. Without one the emote is refused and nobody sees it.
        var (text, isEmote) = (ChatText.Check(call.Text("message")), call.Flag("emote"));
        if (isEmote && !call.World.Items.Take(call.Account, Goods.StickerId(text))) throw new RefusedException("You don't have any of these left.");
        var sender = call.World.Accounts.Summary(call.World.Accounts.Get(call.Account));
        match.Audience.Say(sender, isEmote ? MessageTypes.MatchEmote : MessageTypes.MatchText, text);
        var side = match.SideOf(call.Account);
        // Bots react to players only; a watcher's message ends here.
        if (side < 0) return new();
        // An emote goes to the lively bot, if there is one. A text gets a reply only from a bot in
        // the other seat and only if HonestAnswers has something for it; one of its answers is
        // picked at random.
        if (isEmote) match.LivelyBot?.Hear(text);
        else if (match.Seats[1 - side] is { IsBot: true } bot && call.World.HonestAnswers.To(text) is { } answers)
            match.Audience.Say(bot.User, MessageTypes.MatchText, answers.Shuffle().First());
        return new();
    }

    private static Reply RecordLogs(Call call)
    {
        // The match id is kept as plain text and no match is looked up, so logs can arrive after
        // their match is gone.
        call.World.MatchLogs.Keep(("Match", call.Text("matchId")), ("Log", call.Text("logs")));
        return new();
    }

    /// <summary>
    /// The match is updated only if the referee reports that the confirmation had an effect; the
    /// reply is the present match in either case.
    /// </summary>
    private static Reply Confirm(Call call, HostedMatch match, int side, MatchState state)
    {
        if (match.Referee.Confirm(side, state)) call.World.Matches.Update(match);
        return Show(call, match);
    }

    private static Reply Show(Call call, HostedMatch match) => new() { ["match"] = match.Show(call.Account) };

    private static (HostedMatch Match, int Side) FindOwn(Call call)
    {
        var match = call.World.Matches.Get(call.Text("matchId"));
        // A failed pattern means a negative side, so callers can use the side as an index without
        // checking it.
        return match.SideOf(call.Account) is >= 0 and var side ? (match, side) : throw new RefusedException("You don't play in this match.");
    }

    /// <summary>Whoever doesn't play watches.</summary>
    private static HostedMatch Find(Call call, string id)
    {
        var match = call.World.Matches.Get(id);
        if (match.SideOf(call.Account) < 0) match.Audience.Watch(call.Account);
        return match;
    }
}
