/*
 * Plays scripted orders for the home side against a bot on the away side. A derived class queues
 * orders through Give and then calls Answer, which hands the bot the current action of each user
 * player. Both work on the one Match, which the property initializer creates before the
 * constructor registers the bot with it.
 */
using Zendria.Core.Simulation.Bots;

namespace Zendria.Bench;

/// <summary>What a user tells one of his players to do.</summary>
internal readonly record struct UserOrder(int Player, FPoint Tile, bool IsKick, bool NeedsPowerup = false)
{
    /// <summary>
    /// Players count from zero in the code but from one in the text: Player 0 prints as "player 1".
    /// </summary>
    public override string ToString() => $"player {Player + 1} {(IsKick ? "kicks" : "runs")} to {Tile}{(NeedsPowerup ? " with his power-up" : "")}";
}

/// <summary>A match of a user with fixed plans, who attacks upwards, against one of the backend's bots.</summary>
internal abstract class UserMatch
{
    private readonly AIPlayer _bot;

    protected UserMatch(AIPlayer bot)
    {
        _bot = bot;
        _bot.Initialize(Match.AwayTeam, Match, UserSide.Away);
    }

    protected MatchSnapshot Match { get; } = BotMatch.KickOff();

    protected IEnumerable<PlayerInstance> Mine => Enumerable.Range(0, Match.Rules.PlayerCount).Select(i => Match.GetPlayer(0, i)!);

    /// <summary>Of both goals.</summary>
    protected IEnumerable<int> GoalColumns => Enumerable.Range((Match.Rules.FieldWidth - Match.Rules.GoalWidth) / 2, Match.Rules.GoalWidth);

    /// <summary>
    /// Reads the actions as they stand now, so orders must be given before this call to count.
    /// </summary>
    public void Answer() => _bot.PlayTurn([.. Mine.Select(player => player.Action)]);

    protected void KickOff()
    {
        Match.ResetQueues();
        Match.ResetToFormations();
        Match.LastGoalScored = -1;
        Match.ResetBall(-1);
    }

    protected void Give(params ReadOnlySpan<UserOrder> orders)
    {
        foreach (var (number, tile, isKick, needsPowerup) in orders)
        {
            var player = Match.GetPlayer(0, number)!;
            if (needsPowerup) player.ActivatePowerup();
            _ = isKick ? player.EnqueueKickTo(tile.X, tile.Y) : player.EnqueueMoveTo(tile.X, tile.Y);
        }
    }
}
