using Zendria.Support.Lines;

namespace Zendria.Bench.Lines;

/// <summary>Draws an evening from its seed. What has to agree at both ends is where most goes wrong, so most happens there.</summary>
internal sealed class PlanMaker
{
    private const int Matches = 3;

    /// <summary>Seconds that questions stay: for a shoot-out or another match, and an invitation's banner.</summary>
    private const double TimeToVote = 24, TimeToAccept = 20;

    private readonly Random _chance;
    private readonly List<Part> _parts = [];
    private int _invitations;

    private PlanMaker(int seed) => _chance = new Random(seed);

    public static EveningPlan Draw(int seed) => new PlanMaker(seed).Make(seed);

    private EveningPlan Make(int seed)
    {
        for (var match = 1; match <= Matches; match++)
        {
            AddMeeting(match);
            AddMatch(match);
        }
        for (var faults = _chance.Next(2, 12); faults > 0; faults--) _parts.Add(DrawFault());
        for (var words = _chance.Next(6); words > 0; words--) _parts.Add(new Deed(_chance.Next(2), DrawMoment(), "say", $"Line {words}"));
        for (var words = _chance.Next(3); words > 0; words--) _parts.Add(new Deed(_chance.Next(2), new(Moment.Home, _chance.Next(2, Matches + 2), _chance.NextDouble() * 5), "write", $"Letter {words}"));
        for (var stickers = _chance.Next(4); stickers > 0; stickers--) _parts.Add(new Deed(_chance.Next(2), DrawMoment(), "sticker"));
        var time = _chance.Next(5, 25);
        if (_chance.Next(2) == 0) AddCallingOff(_chance.Next(2), _chance.Next(1, Matches + 1));
        if (_chance.Next(6) == 0) AddBreak(_chance.Next(2), _chance.Next(2) == 0 ? new(Moment.Playback, 1, _chance.NextDouble() * 3) : DrawMoment(), "shut down");
        return new(seed, time, _parts);
    }

    /// <summary>They look for each other in an arena or in their league, or one invites the other.</summary>
    private void AddMeeting(int match)
    {
        var way = _chance.Next(6) switch { 0 or 1 => "invite", 2 => "league", _ => "search" };
        var first = _chance.Next(2);
        _parts.Add(new Deed(first, new(Moment.Home, match, _chance.NextDouble() * 3), way, way == "search" ? "0" : ""));
        if (way != "invite" || _chance.Next(8) == 0)
        {
            _parts.Add(new Deed(1 - first, new(Moment.Home, match, _chance.NextDouble() * 3), way, way == "search" ? "0" : ""));
            if (way != "invite") return;
        }
        _invitations++;
        _parts.Add(new Deed(1 - first, new(Moment.Invitation, _invitations, DrawNearEnd(TimeToAccept)), _chance.Next(8) == 0 ? "no" : "yes"));
        _parts.Add(new Deed(first, new(Moment.Acceptance, _invitations, DrawNearEnd(TimeToAccept)), _chance.Next(8) == 0 ? "no" : "yes"));
        if (_chance.Next(6) == 0) _parts.Add(new Deed(_chance.Next(2), new(Moment.Acceptance, _invitations, DrawNearEnd(TimeToAccept)), "call off"));
    }

    private void AddMatch(int match)
    {
        for (var who = 0; who < 2; who++)
        {
            // After a draw he is asked twice.
            for (var answers = _chance.Next(3); answers > 0; answers--)
                _parts.Add(new Deed(who, new(Moment.Over, match, DrawNearEnd(TimeToVote)), _chance.Next(5) == 0 ? "no" : "yes"));
            if (_chance.Next(3) == 0) _parts.Add(new Deed(who, new(Moment.Turn, _chance.Next(1, 12), 0), "end turn", $"{_chance.Next(4)}"));
            if (_chance.Next(3) == 0) _parts.Add(new Deed(who, new(Moment.Turn, _chance.Next(1, 12), 0), "power-up"));
        }
        if (_chance.Next(12) == 0) _parts.Add(new Deed(_chance.Next(2), DrawMoment(), "leave"));
        if (_chance.Next(12) == 0) AddVisit(_chance.Next(2), DrawMoment());
        if (_chance.Next(3) == 0) AddEnd(_chance.Next(2), _chance.Next(2) == 0 ? new(Moment.Turn, _chance.Next(1, 4 * Matches), _chance.NextDouble() * 15) : DrawMoment());
    }

    /// <summary>He starts his game at another computer, too, and mostly closes it before it is there.</summary>
    private void AddVisit(int who, When when)
    {
        _parts.Add(new Deed(who, when, "visit"));
        _parts.Add(new Deed(who, when with { Seconds = when.Seconds + _chance.NextDouble() * (_chance.Next(3) == 0 ? 30 : 4) }, "end visit"));
    }

    /// <summary>
    /// He has searched long enough, and often stops for today. Somebody may be found in that moment, or only then, if the line brings his last
    /// poll after the end of the search.
    /// </summary>
    private void AddCallingOff(int who, int match)
    {
        var when = _chance.Next(3) != 0 ? new When(Moment.Match, match, _chance.NextDouble()) : new(Moment.Home, match, 1 + _chance.NextDouble() * 6);
        if (when.Moment == Moment.Home)
            _parts.Add(new Fault(who, when with { Seconds = when.Seconds - _chance.NextDouble() }, Way.Both, _chance.Next(2) == 0 ? Trouble.Slow : Trouble.Stalls, _chance.Next(1, 9), 2));
        if (_chance.Next(4) != 0)
        {
            _parts.Add(new Deed(who, when, "call off"));
            if (_chance.Next(2) == 0) return;
            when = when with { Seconds = when.Seconds + 1 + _chance.NextDouble() * 8 };
        }
        AddBreak(who, when, "close");
    }

    private void AddBreak(int who, When when, string end)
    {
        _parts.Add(new Deed(who, when, end));
        _parts.Add(new Deed(who, when with { Seconds = when.Seconds + 5 + _chance.NextDouble() * 60 }, "start"));
    }

    /// <summary>
    /// A game dies or is closed, mostly because its line stands still. It is started again at once, when the line is whole, or when the match
    /// may have ended: the other one often has had enough by then. Sometimes the next game dies, too.
    /// </summary>
    private void AddEnd(int victim, When when)
    {
        var whole = when.Seconds;
        if (_chance.Next(4) != 0)
        {
            var silence = _chance.Next(5, 25);
            _parts.Add(new Fault(victim, when, _chance.Next(3) == 0 ? Way.Up : Way.Both, _chance.Next(2) == 0 ? Trouble.Stalls : Trouble.Drops, silence));
            (when, whole) = (when with { Seconds = when.Seconds + _chance.NextDouble() * silence }, whole + silence);
        }
        do
        {
            _parts.Add(new Deed(victim, when, _chance.Next(3) == 0 ? "close" : "die"));
            if (_chance.Next(3) != 0) _parts.Add(new Deed(1 - victim, when with { Seconds = when.Seconds + _chance.NextDouble() * 6 }, "leave"));
            when = when with { Seconds = 1 + _chance.Next(6) switch
            {
                0 => when.Seconds + _chance.NextDouble() * 90,
                1 or 2 => Math.Max(when.Seconds, whole) + _chance.NextDouble() * 12,
                _ => when.Seconds + _chance.NextDouble() * 3,
            } };
            _parts.Add(new Deed(victim, when, "start"));
            when = when with { Seconds = when.Seconds + _chance.NextDouble() * 4 };
        }
        while (_chance.Next(5) == 0);
    }

    /// <summary>Soon, at any time, or in the last second.</summary>
    private double DrawNearEnd(double seconds) => _chance.Next(4) switch
    {
        0 => seconds - _chance.NextDouble() * 1.5,
        1 => _chance.NextDouble() * 3,
        _ => _chance.NextDouble() * seconds,
    };

    private When DrawMoment()
    {
        var (moment, count, longest) = _chance.Next(12) switch
        {
            0 => (Moment.Home, Matches, 10),
            1 or 2 => (Moment.Match, Matches, 12),
            3 => (Moment.Playback, 4 * Matches, 8),
            4 or 5 => (Moment.Turn, 4 * Matches, 20),
            6 => (Moment.Vote, 1, 5),
            7 => (Moment.Rematch, 1, 5),
            8 => (Moment.Invitation, 1, 20),
            9 => (Moment.Acceptance, 1, 5),
            _ => (Moment.Over, Matches, 30),
        };
        return new(moment, _chance.Next(1, count + 1), _chance.NextDouble() * longest);
    }

    private Fault DrawFault()
    {
        var (trouble, way) = ((Trouble)_chance.Next(Enum.GetValues<Trouble>().Length), (Way)_chance.Next(1, 4));
        var (seconds, amount) = trouble switch
        {
            Trouble.Slow => (_chance.Next(5, 120), _chance.NextDouble() * 2),
            Trouble.Loses => (60, _chance.Next(1, 4)),
            Trouble.Crawls => (_chance.Next(5, 60), _chance.Next(500, 20_000)),
            // Most of them can be survived.
            _ => (_chance.Next(1, _chance.Next(3) == 0 ? 31 : 15), 0.0),
        };
        return new(_chance.Next(2), DrawMoment(), way, trouble, seconds, amount);
    }
}
