using Zendria.Core.Records.Matches;
using Zendria.Core.Simulation;
using Zendria.Core.Simulation.Bots;

namespace Zendria.LocalBackend.Bots;

/// <summary>
/// Does in a match against a user what a user would do: is ready by himself, shows stickers, and often wants a shoot-out and a
/// rematch. The other bots are quiet: the user's game tells them when to be ready, shows their stickers, and refuses for them.
/// </summary>
public sealed class LivelyBot
{
    /// <summary>A penalty is one click.</summary>
    private const double TimeForPenalty = 0.5;

    private const double ForShootout = 0.8, ForRematch = 0.5, ForRevenge = 0.7;

    private readonly GameWorld _world;
    private readonly HostedMatch _match;
    private readonly int _side;
    private readonly BotManners _manners;
    private readonly PriorityQueue<string, long> _stickers = new();

    // When he does these, by the world's even time.
    private long _readyAt;
    private long _shootoutAt;
    private long _rematchAt;

    /// <summary>None until the match is decided.</summary>
    private bool? _wantsRematch;

    private bool _isAskedForRematch;

    internal LivelyBot(GameWorld world, HostedMatch match, int side)
    {
        (_world, _match, _side) = (world, match, side);
        _manners = new((UserSide)side, world.Clock, (sticker, seconds) => _stickers.Enqueue(sticker, In(seconds)));
        match.Referee.StateEntered += EnterState;
        EnterState();
    }

    private MatchReferee Referee => _match.Referee;

    private Seat Seat => _match.Seats[_side];

    private Seat Opponent => _match.Seats[1 - _side];

    private int Lead => (_match.Snapshot.HomeScore - _match.Snapshot.AwayScore) * (_side == 0 ? 1 : -1);

    /// <summary>Three of four bots are, whomever they meet and wherever.</summary>
    public static bool Is(Account account) => account.BotNumber % 4 > 0;

    public void Hear(string sticker) => _manners.ReactTo(sticker);

    public void Update()
    {
        while (_stickers.TryPeek(out var sticker, out var time) && IsTime(time))
        {
            _stickers.Dequeue();
            _match.Audience.Say(Seat.User, MessageTypes.MatchEmote, sticker);
            _manners.NoteEmote();
        }
        if (Referee.State == MatchState.MatchOver) AnswerOffers();
        else if (IsTime(_readyAt) && !Referee.IsReady(_side)) Referee.AnswerForBot(_side);
    }

    private void EnterState()
    {
        if (Referee.State == MatchState.MatchOver)
        {
            _manners.EndMatch(Lead);
            _shootoutAt = In(ThinkingTime());
            return;
        }
        var haste = Referee.State == MatchState.TurnStaging && _match.Snapshot.PenaltyMode ? TimeForPenalty : 1;
        _readyAt = In(haste * _manners.SecondsUntilReady(Referee.State, Referee.Clock.LongestMs / 1000.0, Referee.LastTurn));
        if (Referee.State == MatchState.TurnPlayback) _manners.Watch(Referee.LastTurn!);
    }

    /// <summary>He never speaks of a rematch before the match is decided: that would refuse the shoot-out.</summary>
    private void AnswerOffers()
    {
        if (_match.IsBooked) ThinkOfRematch();
        else if (IsTime(_shootoutAt) && Referee[_side].WantsShootout is null) Referee.VoteForShootout(_side, Draw(ForShootout));
    }

    /// <summary>Unless he is asked, he asks once he has seen the result, or goes home some time.</summary>
    private void ThinkOfRematch()
    {
        if (Seat.Rematch != Answer.Unknown || Opponent.Rematch == Answer.No) return;
        if (_wantsRematch is null)
        {
            _wantsRematch = !_match.Terms.IsRematch && Draw(Lead < 0 ? ForRevenge : ForRematch);
            _rematchAt = In(_wantsRematch == true ? BotManners.Between(12, 20) : BotManners.Between(45, 60));
        }
        if (Opponent.Rematch == Answer.Yes && !_isAskedForRematch) (_isAskedForRematch, _rematchAt) = (true, In(ThinkingTime()));
        if (IsTime(_rematchAt)) AnswerRematch(_wantsRematch == true);
    }

    private void AnswerRematch(bool wanted)
    {
        try
        {
            _world.Matches.AnswerRematch(_match, _side, wanted);
        }
        catch (RefusedException)
        {
            // There can't be one: their league is over.
            _world.Matches.AnswerRematch(_match, _side, false);
        }
    }

    private static bool Draw(double chance) => BotManners.Between(0, 1) < chance;

    private static double ThinkingTime() => BotManners.Between(2, 5);

    private long In(double seconds) => _world.Elapsed + (long)(seconds * Second);

    private bool IsTime(long moment) => _world.Elapsed >= moment;
}
