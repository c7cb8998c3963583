/*
 * Finds ways over the open cells of a mask, from the centre outwards. Run takes cells from a
 * queue, queues their unseen neighbours and lets Settle pick the cheapest neighbour that already
 * has a cost. The result is a table of predecessors, which Retrace follows back from a cell to the
 * centre. The tables belong to the instance, so each flood gets a new one.
 */
namespace Zendria.Core.Model;

public sealed partial class MatrixMask
{
    /// <summary>Spreads from the centre and settles each cell once, from neighbours that were settled before it.</summary>
    private sealed class GroundFlood
    {
        private const int Unreachable = int.MaxValue;

        private readonly MatrixMask _mask;
        private readonly bool _free;
        private readonly bool _diagonalBias;
        private readonly FPoint?[,] _from;

        /// <summary>None for a cell that isn't settled yet.</summary>
        private readonly int?[,] _costs;

        private readonly bool[,] _queued;
        private readonly Queue<FPoint> _queue = new();

        public GroundFlood(MatrixMask mask, bool free, bool diagonalBias)
        {
            _mask = mask;
            _free = free;
            _diagonalBias = diagonalBias;
            _from = new FPoint?[mask.Width, mask.Height];
            _costs = new int?[mask.Width, mask.Height];
            _queued = new bool[mask.Width, mask.Height];
        }

        /// <returns>For each cell the one before it on the way from the centre; none for the centre and out of reach.</returns>
        public FPoint?[,] Run()
        {
            // A mask without cells has no centre to start from.
            if (_costs.Length == 0)
                return _from;

            Enqueue(_mask.Center);
            while (_queue.TryDequeue(out var cell))
            {
                EnqueueNeighbours(cell);
                _costs[cell.X, cell.Y] = cell == _mask.Center ? 0 : Settle(cell);
            }

            return _from;
        }

        private void Enqueue(FPoint cell)
        {
            // Marked on entering the queue, not on settling, so that a cell with several
            // neighbours is queued once.
            _queued[cell.X, cell.Y] = true;
            _queue.Enqueue(cell);
        }

        private void EnqueueNeighbours(FPoint cell)
        {
            foreach (var next in _mask.Neighbours(cell))
            {
                if (!_queued[next.X, next.Y] && IsOpen(next))
                    Enqueue(next);
            }
        }

        private int Settle(FPoint cell)
        {
            var best = Unreachable;
            foreach (var previous in _mask.Neighbours(cell))
            {
                // Leaving out Unreachable also keeps the sum below from overflowing. The centre is
                // queued even when closed, but is then no valid predecessor, so nothing gets a way
                // unless the flood is free.
                if (_costs[previous.X, previous.Y] is not { } cost || cost == Unreachable || !IsOpen(previous))
                    continue;

                cost += StepCost(previous, cell);
                // Only a strictly lower cost wins, so on a tie the neighbour visited first stays.
                if (cost < best)
                    (best, _from[cell.X, cell.Y]) = (cost, previous);
            }

            return best;
        }

        /// <summary>
        /// Only a diagonal out of the centre depends on the bias. For a cell one across and two
        /// down, starting diagonally costs 13 + 10 = 23 with the bias and 15 + 10 = 25 without,
        /// against 10 + 14 = 24 for starting straight.
        /// </summary>
        private int StepCost(FPoint from, FPoint to)
        {
            if (from.X == to.X || from.Y == to.Y)
                return 10;

            if (from != _mask.Center)
                return 14;

            return _diagonalBias ? 13 : 15;
        }

        /// <summary>
        /// Any value but 0 can be walked through, not just 1.
        /// </summary>
        private bool IsOpen(FPoint cell) => _free || _mask._values[cell.X][cell.Y] != 0;
    }
}
