using Zendria.Support.Lines;

namespace Zendria.Bench.Lines;

/// <summary>Draws an evening from its seed. What has to agree at both ends is where most goes wrong, so most happens there.</summary>
internal sealed class PlanMaker
{
    private const int Matches = 3;

    private readonly Random _chance;
    private readonly List<Part> _parts = [];

    private PlanMaker(int seed) => _chance = new Random(seed);

    public static EveningPlan Draw(int seed) => new PlanMaker(seed).Make(seed);

    private EveningPlan Make(int seed)
    {
        for (var match = 1; match <= Matches; match++) AddMatch(match);
        for (var faults = _chance.Next(2, 12); faults > 0; faults--) _parts.Add(DrawFault());
        for (var words = _chance.Next(6); words > 0; words--) _parts.Add(new Deed(_chance.Next(2), DrawMoment(), "say", $"Line {words}"));
        return new(seed, _chance.Next(15, 45), _parts);
    }

    private void AddMatch(int match)
    {
        for (var who = 0; who < 2; who++)
        {
            _parts.Add(new Deed(who, new(Moment.Home, match, _chance.NextDouble() * 3), "search", "0"));
            // After a draw he is asked twice.
            for (var answers = _chance.Next(3); answers > 0; answers--)
                _parts.Add(new Deed(who, new(Moment.Over, match, _chance.NextDouble() * 25), _chance.Next(4) == 0 ? "no" : "yes"));
            if (_chance.Next(3) == 0) _parts.Add(new Deed(who, new(Moment.Turn, _chance.Next(1, 12), 0), "end turn", $"{_chance.Next(4)}"));
        }
        if (_chance.Next(12) == 0) _parts.Add(new Deed(_chance.Next(2), DrawMoment(), "leave"));
        if (_chance.Next(8) != 0) return;
        var (victim, when) = (_chance.Next(2), DrawMoment());
        _parts.Add(new Deed(victim, when, "die"));
        _parts.Add(new Deed(victim, when with { Seconds = when.Seconds + _chance.Next(1, 15) }, "start"));
    }

    private When DrawMoment()
    {
        var (moment, count, longest) = _chance.Next(10) switch
        {
            0 => (Moment.Home, Matches, 10),
            1 or 2 => (Moment.Match, Matches, 12),
            3 => (Moment.Playback, 4 * Matches, 8),
            4 or 5 => (Moment.Turn, 4 * Matches, 20),
            6 => (Moment.Vote, 1, 5),
            7 => (Moment.Rematch, 1, 5),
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
