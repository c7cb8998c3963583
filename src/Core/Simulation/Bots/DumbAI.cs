/*
 * Turns the state of the match into runs and kicks, queued straight on the players. Initialize has
 * to supply a match before PlayTurn, which then chooses between a penalty and open play. In open
 * play each player gets his task by who holds the ball: play it, keep goal, run along or chase.
 * All luck comes from _rnd, so the order of the draws decides whether a seeded plan repeats.
 */
namespace Zendria.Core.Simulation.Bots;

/// <summary>Plans by a handful of fixed rules and spreads its players with a little luck. It ignores the opponents' plans.</summary>
public sealed partial class DumbAI : AIPlayer
{
    /// <summary>
    /// PickCheap draws among this many of the cheapest tiles.
    /// </summary>
    private const int Choices = 3;

    private readonly Random _rnd;
    private Pitch? _pitch;

    public DumbAI() : this(Random.Shared)
    {
    }

    /// <param name="random">For repeatable plans.</param>
    public DumbAI(Random random) => _rnd = random;

    public bool IsInitialized => _pitch is not null;

    private Pitch Field => _pitch ?? throw new InvalidOperationException("The bot has no match to play.");

    public void Initialize(UserTeam? team, MatchSnapshot? match, UserSide side)
    {
        // Without a team or a match the former pitch, if any, stays in use.
        if (team is not null && match is not null)
            _pitch = new Pitch(match, side);
    }

    public void PlayTurn(IReadOnlyList<PlayerAction>? actions = null)
    {
        if (_pitch is null)
            Log.Error("DumbAI PlayTurn() without proper initialization!");
        else if (_pitch.Match.PenaltyMode)
            PlayPenalty();
        else
            PlayOpenTurn();
    }

    private void PlayPenalty()
    {
        // Next leaves out its upper bound: with GoalX0 = 4 and a width of 3, the column is 4, 5 or
        // 6.
        var column = Field.GoalX0 + _rnd.Next(Field.Match.Rules.GoalWidth);
        if (Field.Match.PenaltyTeam == Field.MyTeamID)
            Field.MyPlayers[0].EnqueueKickTo(column, Field.EnemyGoalY);
        else
            Array.Find(Field.MyPlayers, player => player.IsGoalkeeper)?.EnqueueMoveTo(column, Field.MyGoalY);
    }

    private void PlayOpenTurn()
    {
        var holder = Field.Match.PlayerWithBall;
        var ball = Field.Match.BallPosition;
        // Of two equally near players the earlier one chases, as OrderBy keeps their order.
        var chaser = Field.MyPlayers.OrderBy(player => Pitch.DistSq(player.Position, ball)).First();
        PlayerInstance? receiver = null;
        foreach (var player in Field.MyPlayers)
        {
            if (player == receiver)
                continue;
            // Asked before the goalkeeper's branch, so that a keeper with the ball plays it.
            if (player == holder)
                receiver = PlayBall(player) ?? receiver;
            else if (player.IsGoalkeeper)
                KeepGoal(player);
            else if (holder is not null && Field.IsMine(holder))
                FuzzyMoveTo(player, new FPoint(GoalColumn(), holder.IsGoalkeeper ? Field.MyGoalY : Field.EnemyGoalY));
            else
                Chase(player, holder is null ? ball : AnticipateOpponentMove(holder), player == chaser);
        }
    }

    private void Chase(PlayerInstance player, FPoint aim, bool closely)
    {
        if (closely)
            MoveClosestTo(player, aim);
        else
            FuzzyMoveTo(player, aim);
    }

    /// <summary>
    /// The + 1 lets the column GoalX1 be drawn, too.
    /// </summary>
    private int GoalColumn() => _rnd.Next(Field.GoalX0, Field.GoalX1 + 1);
}
