using Zendria.LocalBackend.Matches;

namespace Zendria.Support.Lines;

/// <summary>Sees the moments of an evening come, by what the backend knows.</summary>
internal sealed class MomentWatch(GameWorld world, IReadOnlyList<EveningPlayer> players, EveningLog log, Action<Moment> note)
{
    /// <summary>Steps between two looks at what only the store knows.</summary>
    private const int Pause = 10;

    private int _steps;
    private bool _isInvited;
    private bool _isAccepted;
    private (string Match, MatchState State, int Turn) _last = ("", MatchState.NotStarted, -1);
    private bool _areHome;
    private bool _hasVote;
    private bool _hasRematch;

    /// <summary>The number of the last event when the last match was decided.</summary>
    private long _lastNews;

    /// <summary>When a state has begun.</summary>
    public sealed record Stage(HostedMatch Match, MatchState State, double Seconds, double Length);

    /// <summary>When a match was decided.</summary>
    /// <param name="Texts">What each account would read about it at the next start.</param>
    public sealed record End(HostedMatch Match, double Seconds, IReadOnlyDictionary<string, string> Texts);

    /// <summary>The newest match of the two.</summary>
    public HostedMatch? Match { get; private set; }

    /// <summary>All of either, also those against a bot.</summary>
    public HashSet<HostedMatch> Matches { get; } = [];

    /// <summary>All that were decided, the newest last.</summary>
    public List<End> Ends { get; } = [];

    /// <summary>All that their matches went through.</summary>
    public List<Stage> Stages { get; } = [];

    public void Look()
    {
        var areHome = players.All(static player => player.Place == "play") && Match is null or { IsPlaying: false };
        if (areHome && !_areHome) note(Moment.Home);
        _areHome = areHome;
        foreach (var other in world.Matches.All.Where(other => players.Any(player => other.SideOf(player.Id) >= 0)))
            if (Matches.Add(other) && IsTheirs(other)) note(Moment.Match);
        if (Matches.Where(ended => ended.IsBooked && !Ends.Exists(end => end.Match == ended)).ToList() is { Count: > 0 } ended) TakeEnds(ended);
        if (++_steps % Pause == 0) LookAtInvitations();
        if (world.Matches.All.LastOrDefault(IsTheirs) is not { } match) return;
        Match = match;
        var now = (match.Id, match.Referee.State, match.Snapshot.TurnID);
        if (now != _last) Tell(match);
        _last = now;
        Follow(ref _hasVote, match.Referee is { State: MatchState.MatchOver } referee && (referee.Home.WantsShootout == true || referee.Away.WantsShootout == true), Moment.Vote);
        Follow(ref _hasRematch, match.Seats.Any(static seat => seat.Rematch == Answer.Yes), Moment.Rematch);
    }

    /// <summary>When somebody's newest match had begun. None if it was against a bot.</summary>
    public double? LastMeeting(string name, double seconds)
    {
        var id = players.First(player => player.Name == name).Id;
        return Matches.LastOrDefault(match => match.SideOf(id) >= 0 && log.SecondsAt(match.StartTime) <= seconds) switch
        {
            null => 0,
            var match when IsTheirs(match) => log.SecondsAt(match.StartTime),
            _ => null,
        };
    }

    private void LookAtInvitations()
    {
        var open = players.SelectMany(player => world.Challenges.From(player.Id)).ToList();
        Follow(ref _isInvited, open.Count > 0, Moment.Invitation);
        Follow(ref _isAccepted, open.Exists(static invitation => invitation.ReceiverApproved), Moment.Acceptance);
    }

    private bool IsTheirs(HostedMatch match) => players.All(player => match.SideOf(player.Id) >= 0);

    private void Tell(HostedMatch match)
    {
        var state = match.Referee.State;
        Stages.Add(new(match, state, log.Seconds, match.Referee.Clock.LongestMs / 1000.0));
        log.Add("", "match", $"{state}{(state == MatchState.MatchAborted ? $" {match.Referee.AbortReason}" : "")} {match.Snapshot.HomeScore}:{match.Snapshot.AwayScore} {match.Id}");
        if (state == MatchState.TurnStaging) note(Moment.Turn);
        else if (state == MatchState.TurnPlayback) note(Moment.Playback);
        else if (state == MatchState.MatchOver) note(Moment.Over);
    }

    private void TakeEnds(List<HostedMatch> ended)
    {
        foreach (var match in ended)
        {
            Ends.Add(new(match, log.Seconds, players.ToDictionary(static player => player.Id, FindNews)));
            log.Add("", "booked", $"{match.Outcome} {match.Id}");
        }
        _lastNews = world.Store.Find<long>("SELECT seq FROM sqlite_sequence WHERE name = 'events'");
    }

    private string FindNews(EveningPlayer player) => world.Store.Find<string>(
        "SELECT text FROM events WHERE account = @Id AND type IN (@Held, @Known, @News) AND id > @_lastNews ORDER BY id DESC LIMIT 1",
        new { player.Id, Events.Held, Events.Known, MessageTypes.News, _lastNews }) ?? "nothing";

    private void Follow(ref bool known, bool now, Moment moment)
    {
        if (now && !known) note(moment);
        known = now;
    }
}
