namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>The measures of a field in tiles; a tile is one unit of the world, and the field's centre is its origin.</summary>
public sealed record FieldPlan(int Width, int Length, int GoalWidth, int PenaltyWidth, int PenaltyLength)
{
    public static FieldPlan Default { get; } = new(9, 16, 3, 5, 2);

    public float HalfWidth => Width / 2f;

    public float HalfLength => Length / 2f;

    public static FieldPlan From(GameRules rules) =>
        new(rules.FieldWidth, rules.FieldLength, rules.GoalWidth, rules.PenaltyWidth, rules.PenaltyLength);
}
