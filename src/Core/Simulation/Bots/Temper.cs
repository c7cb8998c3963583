namespace Zendria.Core.Simulation.Bots;

/// <summary>What somebody values on the pitch. It makes bots play differently, none of them better.</summary>
/// <param name="Drive">What a row towards the goal is worth to him.</param>
/// <param name="Care">What having the ball is worth to him.</param>
/// <param name="Wing">Where he likes to attack: below 0 left, above 0 right.</param>
internal sealed record Temper(double Drive, double Care, int Wing)
{
    public static Temper Draw(Random random) => new(2 + (3 * random.NextDouble()), 20 + (30 * random.NextDouble()), random.Next(3) - 1);

    /// <summary>Who is behind takes risks, who leads takes fewer; both more and more as the match goes on.</summary>
    /// <param name="lead">Goals ahead of the opponent.</param>
    /// <param name="turnsWithBall">Earlier ones, in a row. Nobody likes to pass to and fro for ever.</param>
    /// <param name="turnsToCome">After this one. At the end only a goal counts, and what leads there.</param>
    public Temper At(int lead, int turn, int turnsWithBall, int turnsToCome)
    {
        if (lead <= 0 && turnsToCome == 0)
            return this with { Drive = Drive * 5, Care = Care / 2 };
        var haste = Math.Clamp(-lead, -1, 2) * Math.Min(turn, 15) / 15.0;
        return this with { Drive = Drive * (1 + (0.8 * haste) + (0.4 * Math.Min(turnsWithBall, 5))), Care = Care * (1 - (0.3 * haste)) };
    }
}
