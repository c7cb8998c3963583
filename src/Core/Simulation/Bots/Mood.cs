namespace Zendria.Core.Simulation.Bots;

/// <summary>How much somebody thinks before a turn.</summary>
/// <param name="Scenes">So many plans he expects of the opponents.</param>
/// <param name="FirstThoughts">So many plans of his own come to him by themselves.</param>
/// <param name="Changes">So many times he changes something in the best one.</param>
/// <param name="Error">How far off he may be about what a plan is worth.</param>
internal sealed record Mood(int Scenes, int FirstThoughts, int Changes, int Error)
{
    /// <summary>Also thinks of every way to stop the opponent with the ball.</summary>
    public bool IsAlert { get; private init; }

    /// <summary>Takes what is best for the opponents.</summary>
    public bool IsMisled { get; private init; }

    public static Mood Calm(OpponentSkill skill) => new(Scenes: 6, FirstThoughts: 3, skill.Ideas, skill.Error);

    // Few scenes: who thinks of everything does the same each time, and that can be learnt, too.
    public static Mood Alert(OpponentSkill skill) => new(Scenes: 2, FirstThoughts: 3, Changes: 44, Math.Min(skill.Error, 20)) { IsAlert = true };

    // Whoever dodges may go anywhere.
    public static Mood Chasing(OpponentSkill skill) => Alert(skill) with { Scenes = 6 };

    public static Mood Surprised(OpponentSkill skill) => Calm(skill) with { FirstThoughts = 1, Changes = 0 };

    public static Mood Misled(OpponentSkill skill) => Calm(skill) with { Changes = 0, IsMisled = true };
}
