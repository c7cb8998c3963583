using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Simulation;

namespace Zendria.LocalBackend.Matches;

/// <summary>A match that runs here, or ended a moment ago. Sides are 0 for home and 1 for away.</summary>
public sealed class HostedMatch
{
    // Long enough to read the match's figures and to think of a rematch.
    private static readonly StateLengths s_lengths = new() { MatchOver = 120, MatchAborted = 60 };

    private readonly Seat[] _seats;
    private readonly MatchLog _log = new();

    public HostedMatch(GameWorld world, MatchTerms terms, Account home, Account away)
    {
        Terms = terms;
        StartTime = world.Clock.GetUtcNow().UtcDateTime;
        Audience = new(world.Clock);
        _seats = [new(home, world.Accounts.Summary(home)), new(away, world.Accounts.Summary(away))];
        Referee = new(world.Rules, world.Clock, s_lengths, _log);
        if (home.IsBot) Referee[0].Bot = BotSkills.Create(terms.BotType, home.BotNumber, home.Rating);
        if (away.IsBot) Referee[1].Bot = BotSkills.Create(terms.BotType, away.BotNumber, away.Rating);
        Referee.Prepare(world.Teams.Of(home), world.Teams.Of(away), new Stadium(ByteBuffer.DecompressBase64(terms.Stadium)!));
        // Bots among themselves are hurried.
        if (!home.IsBot && LivelyBot.Is(away)) LivelyBot = new(world, this, 1);
    }

    public string Id { get; } = Ids.NewMatch();

    public MatchTerms Terms { get; }

    public DateTime StartTime { get; }

    public MatchReferee Referee { get; }

    public MatchSnapshot Snapshot => Referee.Match!;

    public Audience Audience { get; }

    public IReadOnlyList<Seat> Seats => _seats;

    /// <summary>The user's opponent, if that is one.</summary>
    public LivelyBot? LivelyBot { get; }

    /// <summary>Set once the result is in the store; then nothing can change it any more.</summary>
    public bool IsBooked { get; set; }

    /// <summary>The two have played each other often enough.</summary>
    public bool IsLastMeeting { get; private set; }

    /// <summary>Empty until both sides want a rematch.</summary>
    public string NewMatchId { get; set; } = "";

    /// <summary>When the last state was over.</summary>
    public DateTime? EndTime { get; private set; }

    public bool IsPlaying => Referee.State < MatchState.MatchOver;

    /// <summary>None while the match is open.</summary>
    public MatchOutcome? Outcome => Referee.State switch
    {
        MatchState.MatchAborted => OutcomeOfAbort,
        MatchState.MatchOver when Snapshot.HomeScore > Snapshot.AwayScore => MatchOutcome.HomeWin,
        MatchState.MatchOver when Snapshot.HomeScore < Snapshot.AwayScore => MatchOutcome.AwayWin,
        MatchState.MatchOver when Referee.IsEnded || Snapshot.PenaltyShootoutMode || IsShootoutRefused => MatchOutcome.Draw,
        _ => null,
    };

    private MatchOutcome OutcomeOfAbort => (IsGone(0), IsGone(1)) switch
    {
        _ when Snapshot.TurnID == 0 => MatchOutcome.Void,
        (true, false) => MatchOutcome.AwayWin,
        (false, true) => MatchOutcome.HomeWin,
        _ => MatchOutcome.Draw,
    };

    /// <summary>A user's win over another one who was gone before half of the time was played. Later nobody can take a leader's prize away by leaving.</summary>
    public bool IsGivenAway => _seats.All(seat => !seat.IsBot) && IsGone(0) != IsGone(1) && Referee.GameClock.RemainingTime * 2 >= Referee.GameClock.StartingTime;

    // Quiet bots want none: with them a user's yes is settled like a no. Whoever thinks of a rematch has done with this match.
    private bool IsShootoutRefused =>
        Enumerable.Range(0, 2).Any(side => Referee[side].WantsShootout is { } wants && (!wants || IsQuietBot(1 - side)))
        || _seats.Any(seat => seat.HasLeft || seat.Rematch != Answer.Unknown);

    /// <returns>-1 for somebody who doesn't play.</returns>
    public int SideOf(string account) => Array.FindIndex(_seats, seat => seat.Account == account);

    /// <summary>Whether a side wasn't there when the match ended: it has left, let its time run out or sent an invalid turn.</summary>
    public bool IsGone(int side) => Referee.State == MatchState.MatchAborted && Referee.AbortReason switch
    {
        AbortReason.HomeTimedOut or AbortReason.HomeDisconnected or AbortReason.HomeInvalidTurn => side == 0,
        AbortReason.AwayTimedOut or AbortReason.AwayDisconnected or AbortReason.AwayInvalidTurn => side == 1,
        AbortReason.BothTimedOut => true,
        _ => false,
    };

    /// <summary>A bot whom the user's game has to wake, and that refuses whatever could follow the match.</summary>
    public bool IsQuietBot(int side) => _seats[side].IsBot && LivelyBot is null;

    public void Leave(int side)
    {
        _seats[side].HasLeft = true;
        // He refuses what he has wanted before, too: nobody shall wait for him.
        if (NewMatchId == "")
        {
            Referee.VoteForShootout(side, false);
            _seats[side].Rematch = Answer.No;
        }
        if (IsPlaying) Referee.Abort(side == 0 ? AbortReason.HomeDisconnected : AbortReason.AwayDisconnected);
    }

    /// <summary>Nobody shall ask for one, and wait for an answer.</summary>
    public void ForbidRematch()
    {
        IsLastMeeting = true;
        foreach (var seat in _seats) seat.Rematch = Answer.No;
    }

    /// <summary>Nobody is here any more.</summary>
    public void Abandon()
    {
        if (!IsPlaying) _seats[0].HasLeft = true;
        else if (_seats.All(seat => !seat.IsBot)) Referee.Abort(AbortReason.BothTimedOut);
        else Leave(_seats[0].IsBot ? 1 : 0);
    }

    /// <summary>Goes on by at most one state.</summary>
    public void Update(DateTime now)
    {
        if (_seats.All(seat => seat.IsBot)) HurryBots();
        var wasBroken = Referee.IsBroken;
        Referee.Update();
        if (Referee.IsBroken && !wasBroken) Log.Error($"The match {Id} has failed:\n{_log}");
        if (Referee.IsEnded) EndTime ??= now;
    }

    /// <summary>Bots are ready when a state's time is up. Without a user nobody wakes them earlier, and spectators would fall asleep.</summary>
    private void HurryBots()
    {
        var clock = Referee.Clock;
        if (Referee.State is not (MatchState.NotStarted or MatchState.PreIntroSync)
            && (Referee.State != MatchState.TurnStaging || clock.MsLeft > clock.LongestMs / 2)) return;
        Referee.AnswerForBot(0);
        Referee.AnswerForBot(1);
    }
}
