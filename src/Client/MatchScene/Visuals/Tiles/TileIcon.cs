namespace Zendria.Client.MatchScene.Visuals.Tiles;

/// <summary>What a tile offers. Tutorials and editors name the icons by these numbers.</summary>
public static class TileIcon
{
    public const int None = -1;
    public const int Move = 0;
    public const int LowKick = 1;
    public const int MoveAndLowKick = 2;
    public const int Lob = 3;
    public const int MoveAndLob = 4;

    /// <param name="move">0 for a tile that can't be reached.</param>
    /// <param name="kick">0 none, 1 low, 2 high.</param>
    public static int Combine(int move, int kick) => (move > 0, kick) switch
    {
        (true, 1) => MoveAndLowKick,
        (true, >= 2) => MoveAndLob,
        (true, _) => Move,
        (false, 1) => LowKick,
        (false, >= 2) => Lob,
        _ => None,
    };
}
