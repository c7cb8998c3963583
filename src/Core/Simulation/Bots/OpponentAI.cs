using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation.Bots;

/// <summary>
/// Plays like a person who wants to win: expects some things of the opponents, tries his ideas against them in his mind, and
/// plays what worked best.
/// </summary>
/// <param name="character">The same number is the same bot, whatever match he plays.</param>
/// <param name="random">For repeatable matches; otherwise every bot has its own.</param>
public sealed partial class OpponentAI(OpponentSkill skill, int character, Random? random = null) : AIPlayer
{
    private const int FirstThoughts = 3;
    private const int Scenes = 6;

    // A kick-off comes again and again, and a thoughtless one can be learnt by heart.
    private const int KickOffScenes = 22;
    private const int KickOffIdeas = 44;
    private const double Unthinkable = 1_000_000;

    /// <summary>Who is behind always goes forward; now everybody does who isn't ahead.</summary>
    private const int LateTurns = 3;

    /// <summary>So many turns somebody may keep the ball before he has to go forward.</summary>
    private const int Patience = 3;

    /// <summary>So many turns after a kick-off everybody watches out for an attack that the opponents have learnt by heart.</summary>
    private const int AlertTurns = 2;

    // Few scenes: who thinks of everything does the same each time, and that can be learnt, too.
    private const int AlertScenes = 2;
    private const int AlertError = 20;

    /// <summary>Whoever is so far off never thinks about where his keeper should go.</summary>
    private const int Thoughtless = 400;

    private readonly Random _rnd = random ?? new Random();
    private readonly Temper _temper = Temper.Draw(new Random(character));
    private readonly ByteBuffer _state = new();
    private Views? _views;
    private int _turnsWithBall;
    private int _turnsSinceKickOff;

    public bool IsInitialized => _views is not null;

    public int TurnsToCome { get; set; } = int.MaxValue;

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
        _views = new(new Pitch(match, side), mind, MakePlanner(NormalAI.PlayMode.Normal), MakePlanner(skill.Mode),
            new Expectation(mind, _rnd), new GoalGuard(mind, _rnd));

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

        // Without the ball he plays his first thought, unless he is on his guard or has seen the same before.
        _turnsSinceKickOff = Mind.IsKickOff ? 0 : _turnsSinceKickOff + 1;
        var holder = Mind.Match.PlayerWithBall;
        var hasBall = holder is not null && Mind.IsMine(holder);
        var isAlert = !hasBall && (_turnsSinceKickOff <= AlertTurns || Mind.EnemyKeeperHolds);
        var isSurprised = holder is not null && !hasBall && !isAlert && !Expected.KnowsSituation;
        var isMisled = isSurprised && IsMerciful;
        var (scenes, changes) = isAlert ? (AlertScenes, KickOffIdeas) : Mind.IsKickOff ? (KickOffScenes, KickOffIdeas) : (Scenes, skill.Ideas);
        var guesses = Expected.Guess(scenes);
        var knowsPlan = _rnd.Next(100) < skill.Insight;
        if (knowsPlan)
            Array.Fill(guesses, truth, 0, scenes / 2);
        var post = isAlert || hasBall || IsMerciful ? default(FPoint?) : Seen.Guard.Choose(knowsPlan ? truth : null, _rnd.Next(Thoughtless) < skill.Error);
        Expected.Remember(truth);
        Seen.Guard.Remember(truth);

        var judge = new Judgement(Mind, _temper.At(Mind.Lead, Mind.Match.TurnID, _turnsWithBall, TurnsToCome));
        _turnsWithBall = hasBall ? _turnsWithBall + 1 : 0;
        var mustAttack = hasBall && (_turnsWithBall > Patience || Mind.Lead < 0 || (Mind.Lead == 0 && TurnsToCome < LateTurns));
        List<Func<bool>> ideas =
        [
            .. Enumerable.Repeat(ThinkAfresh, isSurprised && !isMisled ? 1 : FirstThoughts),
            .. isMisled ? [] : FindObvious(holder, mustAttack),
            .. isAlert && holder is not null ? FindBlocks(holder) : [],
            .. Enumerable.Repeat(ChangeSomething, isSurprised ? 0 : changes),
        ];

        // Nobody moves yet. Somebody who is to lose leaves it at that before he scores.
        var (best, highest) = (Pitch.OrdersOf(Mind.MyPlayers), -Unthinkable / 2);
        foreach (var idea in ideas)
        {
            Pitch.Order(Mind.MyPlayers, best);
            if (!idea())
                continue;
            if (post is { } tile)
                SendKeeperTo(tile);
            if (!Array.TrueForAll(Mind.MyPlayers, player => Mind.Match.IsActionValid(player) && !WastesPowerup(player)))
                continue;
            var plan = Pitch.OrdersOf(Mind.MyPlayers);
            var worth = isMisled ? -judge.Rate(Try(truth)) : guesses.Average(guess => judge.Rate(Try(guess)));
            worth += (_rnd.NextDouble() - 0.5) * (isAlert ? Math.Min(skill.Error, AlertError) : skill.Error);
            if (mustAttack && GoesBack(holder!))
                worth -= Judgement.Goal;
            if (LeavesGoal())
                worth -= Judgement.Goal / 4;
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

    /// <param name="Field">The match itself.</param>
    /// <param name="Mind">A copy of it, to try turns out.</param>
    private sealed record Views(Pitch Field, Pitch Mind, NormalAI FirstThoughts, NormalAI Penalties, Expectation Expected, GoalGuard Guard);
}
