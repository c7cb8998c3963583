namespace Zendria.Core.Model;

public sealed partial class MatrixMask
{
    /// <summary>
    /// The tiles from the centre (left out) to each cell, for the cells as they were when the table was made.
    /// A large mask has far more ways than anybody goes: each is built when it is first asked for.
    /// </summary>
    public sealed class StepTable
    {
        private readonly MatrixMask _mask;
        private readonly int[][] _values;
        private readonly FPoint?[,] _ground;
        private readonly FPoint[]?[,] _built;

        internal StepTable(MatrixMask mask)
        {
            _mask = mask;
            _values = Array.ConvertAll(mask._values, column => (int[])column.Clone());
            _ground = new GroundFlood(mask, false, true).Run();
            _built = new FPoint[]?[mask.Width, mask.Height];
            IsComplete = mask.ForEachCell(cell => _values[cell.X][cell.Y] == 0 || IsReached(cell))
                .All(column => column.All(reached => reached));
        }

        /// <summary>Whether every cell that is in reach has a way.</summary>
        public bool IsComplete { get; }

        /// <summary>None for a cell that cannot be reached.</summary>
        public FPoint[]? this[int x, int y] => _built[x, y] ??= Build(new FPoint(x, y));

        private bool IsReached(FPoint cell) =>
            _values[cell.X][cell.Y] != 1 || cell == _mask.Center || _ground[cell.X, cell.Y] is not null;

        private FPoint[]? Build(FPoint cell) => _values[cell.X][cell.Y] switch
        {
            0 => null,
            1 => IsReached(cell) ? [.. Retrace(_ground, cell)] : null,
            _ => [.. _mask.AnglePathTo(cell)],
        };
    }
}
