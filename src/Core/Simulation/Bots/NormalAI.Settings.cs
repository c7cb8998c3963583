namespace Zendria.Core.Simulation.Bots;

public sealed partial class NormalAI
{
    public enum PlayMode
    {
        Normal = 0,

        /// <summary>Keeps the ball moving but avoids to score: the bot that beginners meet.</summary>
        Losing = 1,
    }

    /// <summary>The chance in percent, drawn every turn, that a kind of decision looks at the opponents' plans.</summary>
    public sealed record Cheater(
        double GOALKEEPER_CHEAT_CHANCE,
        double DEFENCE_INTERCEPT_CHEAT_CHANCE,
        double GOAL_SHOOT_CHEAT_CHANCE,
        double SAFE_PASS_CHEAT_CHANCE,
        double PENALTY_CHEAT_CHANCE);

    /// <summary>What the bot makes of a tile. Costs: lower is better, so most of these are subtracted.</summary>
    private sealed record Weights
    {
        public static readonly Weights Normal = new();

        public static readonly Weights Losing = new()
        {
            ShortKickGoal = -1000, LongKickGoal = -1000, ConsecutiveGoal = -100, ShortPass = 10, LongPass = -10,
        };

        // Defence: what the carrier could do with the tile.
        public int DefenceGoal { get; } = 20;
        public int DefenceLongKick { get; } = 18;
        public int DefenceShortKick { get; } = 10;
        public int DefenceMove { get; } = 10;
        public int ConsecutiveDefenceKick { get; } = 2;

        // Attack: what the own side could do with it.
        public int Pass { get; } = 15;
        public int ShortKickGoal { get; private init; } = 5;
        public int LongKickGoal { get; private init; } = 25;
        public int ConsecutiveGoal { get; private init; } = 15;
        public int ShortPass { get; private init; } = 5;
        public int LongPass { get; private init; } = 15;
        public int BadPass { get; } = 50;
        public int InterceptablePass { get; } = 5;
        public int InterceptedEndPass { get; } = 10;
        public int MoveIntercepted { get; } = 10;
    }

    internal readonly record struct Target(FPoint Point, int Cost, bool Kick);
}
