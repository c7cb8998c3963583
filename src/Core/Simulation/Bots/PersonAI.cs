using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation.Bots;

/// <summary>
/// Plays like a person who wants to win: expects some things of the opponents, tries his ideas against them in his mind, and
/// plays what worked best.
/// </summary>
/// <param name="character">The same number is the same person, whatever match he plays.</param>
/// <param name="random">For repeatable matches; otherwise every bot has its own.</param>
public sealed class PersonAI(PersonSkill skill, int character, Random? random = null) : AIPlayer
{
    private const int FirstThoughts = 3;
    private const int Scenes = 6;

    // A kick-off comes again and again, and a thoughtless one can be learnt by heart.
    private const int KickOffScenes = 16;
    private const int KickOffIdeas = 40;
    private const double Unthinkable = 1_000_000;

    private readonly Random _rnd = random ?? new Random();
    private readonly Temper _temper = Temper.Draw(new Random(character));
    private readonly ByteBuffer _state = new();
    private Views? _views;
    private int _turnsWithBall;

    public bool IsInitialized => _views is not null;

    private Pitch Field => Seen.Field;

    private Pitch Mind => Seen.Mind;

    private Expectation Expected => Seen.Expected;

    private Views Seen => _views ?? throw new InvalidOperationException("The bot has no match to play.");

    private bool IsMerciful => skill.Mode == NormalAI.PlayMode.Losing;

    public void Initialize(UserTeam? team, MatchSnapshot? match, UserSide side)
    {
        if (team is null || match is null)
            return;
        var mind = new Pitch(new MatchSnapshot(match.Rules, match.HomeTeam, match.HomeFormation, match.AwayTeam, match.AwayFormation), side);
        _views = new(new Pitch(match, side), mind, MakePlanner(NormalAI.PlayMode.Normal), MakePlanner(skill.Mode), new Expectation(mind, _rnd));

        NormalAI MakePlanner(NormalAI.PlayMode mode)
        {
            var planner = new NormalAI(mode, new(0, 0, 0, 0, skill.Insight), _rnd);
            planner.Initialize(team, mind.Match, side);
            return planner;
        }
    }

    public void PlayTurn(IReadOnlyList<PlayerAction>? actions)
    {
        ArgumentNullException.ThrowIfNull(actions);
        PlayerAction[] truth = [.. actions.Select(action => new PlayerAction(action))];
        _state.Clear();
        Field.Match.SerializeDynamicDataToBinary(_state, false, false);
        Mind.Match.DeserializeDynamicDataFromBinary(_state.Rewind());
        if (Mind.Match.PenaltyMode)
            Seen.Penalties.PlayTurn(truth);
        else
            Pitch.Order(Mind.MyPlayers, FindPlan(truth));
        Pitch.Order(Field.MyPlayers, Pitch.OrdersOf(Mind.MyPlayers));
    }

    private PlayerAction[] FindPlan(PlayerAction[] truth)
    {
        Expected.Watch();

        // Without the ball he plays his first thought, unless he has seen the same before.
        var holder = Mind.Match.PlayerWithBall;
        var hasBall = holder is not null && Mind.IsMine(holder);
        var isSurprised = holder is not null && !hasBall && !Expected.KnowsSituation;
        var isMisled = isSurprised && IsMerciful;
        var (scenes, ideas) = Mind.IsKickOff ? (KickOffScenes, KickOffIdeas) : (Scenes, skill.Ideas);
        var thoughts = isMisled ? FirstThoughts : isSurprised ? 1 : FirstThoughts + ideas;
        var guesses = Expected.Guess(scenes);
        if (_rnd.Next(100) < skill.Insight)
            Array.Fill(guesses, truth, 0, scenes / 2);
        Expected.Remember(truth);

        var judge = new Judgement(Mind, _temper.At(Mind.Lead, Mind.Match.TurnID, _turnsWithBall));
        _turnsWithBall = hasBall && !IsMerciful ? _turnsWithBall + 1 : 0;
        List<Func<bool>> shots = hasBall ? FindShots(holder!) : [];
        PlayerAction[] best = [];
        var highest = double.NegativeInfinity;
        for (var i = 0; i < thoughts + shots.Count; i++)
        {
            var isPossible = (i - FirstThoughts) switch
            {
                < 0 => ThinkAfresh(),
                var next when next < shots.Count => Shoot(best, shots[next]),
                _ => ChangeSomething(best),
            };
            if (!isPossible)
                continue;
            var plan = Pitch.OrdersOf(Mind.MyPlayers);
            var worth = isMisled ? -judge.Rate(Try(truth)) : guesses.Average(guess => judge.Rate(Try(guess)));
            worth += (_rnd.NextDouble() - 0.5) * skill.Error;
            if (IsMerciful)
                worth += PreferSaves(Try(truth));
            if (worth > highest)
                (best, highest) = (plan, worth);
        }
        return best;
    }

    private TurnResult Try(PlayerAction[] answer)
    {
        Pitch.Order(Mind.EnemyPlayers, answer);
        return TurnProcessor.Process(Mind.Match, null, false);
    }

    private double PreferSaves(TurnResult result) => result.Type switch
    {
        TurnResultType.HomeGoal when Mind.MyTeamID == 0 => -Unthinkable,
        TurnResultType.AwayGoal when Mind.MyTeamID == 1 => -Unthinkable,
        _ => result.DeltaStats[Mind.MyTeamID].ShotsOnTarget > 0 ? Judgement.Goal : 0,
    };

    private bool ThinkAfresh()
    {
        Mind.Match.ResetQueues();
        Seen.FirstThoughts.PlayTurn(Array.ConvertAll(Mind.EnemyPlayers, _ => new PlayerAction()));
        return true;
    }

    /// <summary>Every way into the goal, on foot or by a kick. Nobody overlooks it.</summary>
    private List<Func<bool>> FindShots(PlayerInstance holder) =>
    [
        .. Mind.EnemyGoal.Where(tile => Pitch.KickValue(holder, tile) >= 1).Select(tile => (Func<bool>)(() => holder.EnqueueKickTo(tile.X, tile.Y))),
        .. Mind.EnemyGoal.Where(tile => Pitch.CanReach(holder, tile)).Select(tile => (Func<bool>)(() => holder.EnqueueMoveTo(tile.X, tile.Y))),
    ];

    private bool Shoot(PlayerAction[] plan, Func<bool> shot)
    {
        Pitch.Order(Mind.MyPlayers, plan);
        Mind.Match.PlayerWithBall!.ResetAction();
        return shot();
    }

    /// <summary>Takes a plan and gives one player something else to do, most often the one with the ball.</summary>
    /// <returns>Whether that is possible.</returns>
    private bool ChangeSomething(PlayerAction[] plan)
    {
        Pitch.Order(Mind.MyPlayers, plan);
        var player = Mind.Match.PlayerWithBall is { } holder && Mind.IsMine(holder) && _rnd.Next(2) == 0
            ? holder
            : Mind.MyPlayers[_rnd.Next(Mind.MyPlayers.Length)];
        if (player.BallPossesion && _rnd.Next(3) > 0)
            return Pick(Pitch.KickTargets(player)) is { } aim && player.EnqueueKickTo(aim.X, aim.Y);
        player.Action.IsKicking = false;
        return Pick(Mind.ReachableTiles(player)) is { } tile && player.EnqueueMoveTo(tile.X, tile.Y);
    }

    private FPoint? Pick(IEnumerable<FPoint> tiles) => tiles.ToList() is { Count: > 0 } list ? list[_rnd.Next(list.Count)] : null;

    /// <param name="Field">The match itself.</param>
    /// <param name="Mind">A copy of it, to try turns out.</param>
    private sealed record Views(Pitch Field, Pitch Mind, NormalAI FirstThoughts, NormalAI Penalties, Expectation Expected);
}
