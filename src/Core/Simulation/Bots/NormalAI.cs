namespace Zendria.Core.Simulation.Bots;

/// <summary>
/// The bot of local matches, for sides of at least five. Roles follow from the places in the default formation:
/// 0, 1 and 2 support attacks, 3 falls back, 4 and the last one keep the goal.
/// </summary>
public sealed partial class NormalAI : AIPlayer
{
    private const int GoalSize = 3;
    private const int LobDistanceLimit = 4;
    private const int MaxOffenseTargets = 5;
    private const int Supporters = 3;

    private readonly PlayMode _mode;
    private readonly Cheater? _cheater;
    private readonly Weights _weights;
    private readonly Random _rnd;
    private Pitch? _pitch;
    private List<PlayerAction> _opponentsActions = [];

    /// <param name="mode">Whether the bot plays to win.</param>
    /// <param name="cheater">None for a bot that never looks at the opponents' plans.</param>
    /// <param name="random">For repeatable matches.</param>
    public NormalAI(PlayMode mode, Cheater? cheater = null, Random? random = null)
    {
        _mode = mode;
        _cheater = cheater;
        _weights = mode == PlayMode.Losing ? Weights.Losing : Weights.Normal;
        _rnd = random ?? Random.Shared;
    }

    public bool IsInitialized => _pitch is not null;

    private Pitch Field => _pitch ?? throw new InvalidOperationException("The bot has no match to play.");

    private PlayerInstance Keeper => Field.MyPlayers[^1];

    public void Initialize(UserTeam? team, MatchSnapshot? match, UserSide side)
    {
        if (team is not null && match is not null)
            _pitch = new Pitch(match, side);
    }

    public void PlayTurn(IReadOnlyList<PlayerAction>? actions)
    {
        ArgumentNullException.ThrowIfNull(actions);
        var cheats = DrawCheats();
        _opponentsActions = [.. actions];
        if (Field.Match.PlayerWithBall is not { } holder)
        {
            foreach (var player in Field.MyPlayers)
                MoveTo(player, Field.Match.BallPosition);
        }
        else if (Field.IsMine(holder))
        {
            Attack(holder, cheats);
        }
        else
        {
            Defend(holder, cheats);
        }
    }

    private Cheats DrawCheats()
    {
        if (_cheater is null)
            return default;
        return new Cheats(
            Goalkeeper: Draw(_cheater.GOALKEEPER_CHEAT_CHANCE),
            DefenceIntercept: Draw(_cheater.DEFENCE_INTERCEPT_CHEAT_CHANCE),
            GoalShoot: Draw(_cheater.GOAL_SHOOT_CHEAT_CHANCE),
            SafePass: Draw(_cheater.SAFE_PASS_CHEAT_CHANCE),
            Penalty: Draw(_cheater.PENALTY_CHEAT_CHANCE));

        bool Draw(double chance) => _rnd.Next(101) < chance;
    }

    /// <summary>The kinds of decision that look at the opponents' plans this turn.</summary>
    private readonly record struct Cheats(bool Goalkeeper, bool DefenceIntercept, bool GoalShoot, bool SafePass, bool Penalty);
}
