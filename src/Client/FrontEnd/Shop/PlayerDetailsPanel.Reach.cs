namespace Zendria.Client.FrontEnd.Shop;

// The grid of tiles that he can run and kick to, with him in its middle.
public sealed partial class PlayerDetailsPanel
{
    public const int T_EMPTY = -1;
    public const int T_MOVE = 0;
    public const int T_KICK = 1;
    public const int T_LOB = 2;
    public const int T_MOVE_KICK = 3;
    public const int T_MOVE_LOB = 4;

    private const int LargestSide = 13;

    /// <summary>Grids of all sizes are as large as one with this many cells to a side.</summary>
    private const float UsualSide = 7;

    private int _lastSide = -1;
    private bool _attacksRight;

    public void initMatrix(int side)
    {
        View.Reach.ResizeTo(side, side);
        _lastSide = side;
    }

    private void ShowReach()
    {
        if (!_firstTime)
        {
            SetupMatrix();
            return;
        }
        // The cells must be there before they can be filled.
        initMatrix(LargestSide);
        (_firstTime, _doMatrixSetup) = (false, true);
    }

    private void SetupMatrix()
    {
        var grid = View.Reach;
        if (ptype?.GetKickMask(0) is not { } kicks || ptype.GetMovementMask(0) is not { } moves)
        {
            grid.Clear();
            return;
        }
        var side = Math.Max(Math.Max(kicks.Width, kicks.Height), Math.Max(moves.Width, moves.Height));
        EngineLog.Info($"Side = {side}");
        if (side != _lastSide) initMatrix(side);
        if (!grid.TilesInstantiated) grid.instantiateTiles();
        // As on the pitch, which lies on its side in a wide window.
        _attacksRight = App.Graphics.IsWide;
        for (var y = 0; y < side; y++)
        for (var x = 0; x < side; x++)
        {
            var (column, row) = _attacksRight ? (side - 1 - y, x) : (x, y);
            grid.SetTile(column, row, Combine(Read(moves, x, y, side), Read(kicks, x, y, side)));
        }
        grid.Object.Rect.LocalScale = new Vector3(UsualSide / side);
        View.ShowGrass(side);
    }

    private static int Read(MatrixMask mask, int x, int y, int side) =>
        mask.GetMaskValueUL(x + (mask.Width - side) / 2, y + (mask.Height - side) / 2, false);

    private static int Combine(int move, int kick) => (move >= 1, kick) switch
    {
        (true, 0) => T_MOVE,
        (true, 1) => T_MOVE_KICK,
        (true, >= 2) => T_MOVE_LOB,
        (false, 1) => T_KICK,
        (false, >= 2) => T_LOB,
        _ => T_EMPTY,
    };
}
