namespace Zendria.Core.Simulation.Bots;

/// <summary>How well somebody plays.</summary>
public sealed record OpponentSkill
{
    /// <summary>A bot that is to lose shoots too, but always where somebody saves it, unless nobody has guarded the goal for long.</summary>
    public NormalAI.PlayMode Mode { get; init; }

    /// <summary>How many other things he thinks of after his first thoughts.</summary>
    public int Ideas { get; init; }

    /// <summary>How far off he may be about what a plan is worth. Having the ball is worth 20 to 50, a goal 400.</summary>
    public int Error { get; init; }

    /// <summary>How many ideas he has in the opponents' place before he expects something of them.</summary>
    public int Empathy { get; init; }
}
