namespace Zendria.Client.MatchScene.Visuals.Playback;

/// <summary>
/// Where a pitch's cells lie in the world: one unit each, columns along x, rows against z. Halves are whole numbers,
/// so that the middle line of every column has a whole x.
/// </summary>
public readonly record struct PitchGrid(int Width, int Length)
{
    public PitchGrid(GameRules rules) : this(rules.FieldWidth, rules.FieldLength) { }

    public Vector3 ToWorld(float column, float row) => new(column - Width / 2, 0, Length / 2 - 0.5f - row);

    public Vector3 ToWorld(FPoint cell) => ToWorld(cell.X, cell.Y);

    /// <summary>The column and row of a place, with their fractions.</summary>
    public Vector2 ToField(float x, float z) => new(x + Width / 2, Length / 2 - z - 0.5f);
}
