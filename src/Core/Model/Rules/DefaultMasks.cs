namespace Zendria.Core.Model;

/// <summary>
/// The masks of the built-in rules, drawn as the home side sees them: the opponent's goal is up. A dot is out of reach.
/// Matches are played by others: those of DataFiles/default-rules.json.
/// </summary>
internal static class DefaultMasks
{
    public static MatrixMask DefenderMovement() => Draw(
        ".......",
        ".1.1.1.",
        "..111..",
        ".11111.",
        "..111..",
        ".1.1.1.",
        ".......");

    public static MatrixMask AttackerMovement() => Draw(
        "..1.1..",
        "..1.1..",
        "111.111",
        "...1...",
        "111.111",
        "..1.1..",
        "..1.1..");

    public static MatrixMask GoalkeeperMovement() => Draw(
        ".......",
        ".......",
        "..111..",
        "..111..",
        "..111..",
        ".......",
        ".......");

    public static MatrixMask DefenderKick() => Draw(
        ".........",
        ".........",
        "..1.1.1..",
        "...111...",
        "..11111..",
        "...111...",
        "..1.1.1..",
        ".........",
        ".........");

    public static MatrixMask AttackerKick() => Draw(
        ".........",
        ".1..1..1.",
        "..1.1.1..",
        "...111...",
        ".1111111.",
        "...111...",
        "..1.1.1..",
        ".1..1..1.",
        ".........");

    public static MatrixMask GoalkeeperKick() => Draw(
        "1...1...1",
        ".1..1..1.",
        "..1.1.1..",
        "...111...",
        "111111111",
        "...111...",
        "..1.1.1..",
        ".1..1..1.",
        "1...1...1");

    /// <summary>The goal lies two rows ahead of the penalty taker.</summary>
    public static MatrixMask PenaltyKick() => Draw(
        ".222.",
        ".....",
        "..1..",
        ".....",
        ".....");

    public static MatrixMask PenaltyMovement() => Draw(
        "...",
        "111",
        "...");

    public static MatrixMask Standing() => Draw(
        "...",
        ".1.",
        "...");

    private static MatrixMask Draw(params string[] rows)
    {
        var mask = new MatrixMask(rows[0].Length, rows.Length, 0);
        for (var y = 0; y < rows.Length; y++)
        {
            for (var x = 0; x < rows[y].Length; x++)
                mask.SetMaskValueUL(x, y, rows[y][x] == '.' ? 0 : rows[y][x] - '0', false);
        }

        mask.CalculateSteps();
        return mask;
    }
}
