using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation.Bots;

/// <summary>
/// Plays like a person who wants to win: expects some things of the opponents, tries his ideas against them in his mind, and
/// plays what worked best.
/// </summary>
/// <param name="character">The same number is the same bot, whatever match he plays.</param>
/// <param name="random">For repeatable matches.</param>
public sealed class OpponentAI(OpponentSkill skill, int character, Random? random = null) : AIPlayer
{
    private const double Unthinkable = 1_000_000;

    /// <summary>Who is behind always goes forward; now everybody does who isn't ahead.</summary>
    private const int LateTurns = 3;

    /// <summary>So many turns somebody may keep the ball before he has to go forward.</summary>
    private const int Patience = 3;

    /// <summary>So many turns an opponent may just keep the ball before also somebody who is to lose wants it, whatever comes of it.</summary>
    private const int Mercy = 2;

    /// <summary>From the middle of a goal. Who stands nearer can save a shot.</summary>
    private const int GuardReach = 2;

    /// <summary>So many turns after a kick-off everybody watches out for an attack that the opponents have learnt by heart.</summary>
    private const int AlertTurns = 2;

    /// <summary>Whoever is so far off never thinks about where his keeper should go.</summary>
    private const int Thoughtless = 400;

    private readonly Random _rnd = random ?? Random.Shared;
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

    private bool IsMerciful => skill.Mode == NormalAI.PlayMode.Losing && !IsAtLeftGoal && Expected.TurnsWaited < Mercy;

    /// <summary>Nobody wins by keeping the ball. Somebody goes for it, though he may leave a gap.</summary>
    private bool MustTackle => Expected.IsBallKept && !IsMerciful;

    /// <summary>Nobody believes somebody who never shoots, however long he has the ball and nobody guards the goal.</summary>
    private bool IsAtLeftGoal => _turnsWithBall > Patience && Mind.Match.PlayerWithBall is { } holder && Mind.IsMine(holder)
        && !Array.Exists(Mind.EnemyPlayers, player => Pitch.StepDistance(player.Position, new FPoint(Mind.GoalCenter, Mind.EnemyGoalY)) <= GuardReach);

    public void Initialize(UserTeam? team, MatchSnapshot? match, UserSide side)
    {
        if (team is null || match is null)
            return;
        var mind = new Pitch(new MatchSnapshot(match.Rules, match.HomeTeam, match.HomeFormation, match.AwayTeam, match.AwayFormation), side);
        var planner = new NormalAI(NormalAI.PlayMode.Normal, null, _rnd);
        planner.Initialize(team, mind.Match, side);
        var ideas = new Ideas(mind, planner, _rnd);
        _views = new(
            new Pitch(match, side), mind, ideas, new Expectation(mind, _rnd, skill.Empathy), new GoalGuard(mind, _rnd), new KickOffDraw(mind, ideas, _rnd));
    }

    public void PlayTurn(IReadOnlyList<PlayerAction>? actions)
    {
        ArgumentNullException.ThrowIfNull(actions);
        _state.Clear();
        Field.Match.SerializeDynamicDataToBinary(_state, false, false);
        Mind.Match.DeserializeDynamicDataFromBinary(_state.Rewind());
        if (Mind.Match.PenaltyMode)
        {
            Seen.Ideas.ThinkAfresh();
        }
        else
        {
            Expected.Watch();
            PlayerAction[] truth = [.. actions.Select(action => new PlayerAction(action))];
            Pitch.Order(Mind.MyPlayers, FindPlan(IsMerciful ? truth : null));

            // From the next turn on he has seen it.
            Expected.Remember(truth);
            Seen.Guard.Remember(truth);
        }
        Pitch.Order(Field.MyPlayers, Pitch.OrdersOf(Mind.MyPlayers));
    }

    /// <param name="truth">What the opponents will do. Only somebody who is to lose knows it.</param>
    private PlayerAction[] FindPlan(PlayerAction[]? truth)
    {
        _turnsSinceKickOff = Mind.Match.IsKickOff ? 0 : _turnsSinceKickOff + 1;
        var holder = Mind.Match.PlayerWithBall;
        var hasBall = holder is not null && Mind.IsMine(holder);
        if (hasBall && Mind.Match.IsKickOff && truth is null)
        {
            _turnsWithBall = 1;
            return Seen.KickOff.Choose(holder!);
        }

        var mood = FindMood(holder);
        var guesses = Expected.Guess(mood.Scenes);
        var isFarOff = mood.IsAlert && Expected.TurnsWaited == 0 && !MustTackle;
        var post = isFarOff || hasBall || truth is not null ? default(FPoint?) : Seen.Guard.Choose(_rnd.Next(Thoughtless) < skill.Error);

        var judge = new Judgement(Mind, _temper.At(Mind.Lead, Mind.Match.TurnID, _turnsWithBall, TurnsToCome));
        _turnsWithBall = hasBall ? _turnsWithBall + 1 : 0;
        var mustAttack = hasBall && (_turnsWithBall > Patience || Mind.Lead < 0 || (Mind.Lead == 0 && TurnsToCome < LateTurns));
        var mine = Seen.Ideas;
        IEnumerable<Func<bool>> ideas =
        [
            .. Enumerable.Repeat(mine.ThinkAfresh, mood.FirstThoughts),
            .. mood.IsMisled ? [] : mine.FindObvious(holder, mustAttack),
            .. mood.IsAlert && holder is not null ? mine.FindBlocks(holder).Concat(mine.FindReliefs(holder)) : [],
            .. MustTackle ? mine.FindApproaches(holder!) : [],
            .. Enumerable.Repeat(mine.ChangeSomething, mood.Changes),
        ];
        if (post is { } tile)
            ideas = ideas.Select(idea => mine.WithKeeperAt(tile, idea));

        // Somebody who is to lose leaves it at nothing before he scores.
        return mine.FindBest(ideas, Rate, -Unthinkable / 2);

        double Rate()
        {
            var worth = mood.IsMisled ? -judge.Rate(Mind.Try(truth!)) : judge.Rate(guesses);
            worth += (_rnd.NextDouble() - 0.5) * mood.Error;
            if (mustAttack && mine.GoesBack(holder!))
                worth -= Judgement.Goal;
            if (Expected.TurnsWaited > 0 && mine.StaysWith(holder!))
                worth -= Judgement.Goal / 4;
            if (MustTackle)
                worth -= mine.TurnsUntilTackle(holder!) * Judgement.Goal / 4;
            if (mine.LeavesGoal())
                worth -= Judgement.Goal / 4;
            return truth is null ? worth : worth + PreferSaves(Mind.Try(truth));
        }
    }

    private Mood FindMood(PlayerInstance? holder)
    {
        if (holder is not null && Mind.IsMine(holder))
            return Mood.Calm(skill);
        if (_turnsSinceKickOff <= AlertTurns || Mind.EnemyKeeperHolds || Expected.TurnsWaited > 0)
            return Mood.Alert(skill);

        if (MustTackle)
            return Mood.Chasing(skill);

        // Whoever doesn't put himself in the opponents' place is surprised by what he hasn't seen yet.
        if (holder is null || skill.Empathy > 0 || Expected.KnowsSituation)
            return Mood.Calm(skill);
        return IsMerciful ? Mood.Misled(skill) : Mood.Surprised(skill);
    }

    private double PreferSaves(TurnResult result) => result.Type switch
    {
        TurnResultType.HomeGoal when Mind.MyTeamID == 0 => -Unthinkable,
        TurnResultType.AwayGoal when Mind.MyTeamID == 1 => -Unthinkable,
        _ => result.DeltaStats[Mind.MyTeamID].ShotsOnTarget > 0 ? Judgement.Goal : 0,
    };

    /// <param name="Field">The match itself.</param>
    /// <param name="Mind">A copy of it, to try turns out.</param>
    private sealed record Views(Pitch Field, Pitch Mind, Ideas Ideas, Expectation Expected, GoalGuard Guard, KickOffDraw KickOff);
}
