/*
 * Keeps one slot of a formation: the coordinates, the player and his team number, which the
 * constructor fills in one go through set.
 */
namespace Zendria.Core.Model;

public sealed partial class TeamFormation
{
    /// <summary>One spot and who stands there.</summary>
    public sealed class Position
    {
        private FPoint _pos;

        public Position(TeamPlayer? player, int x, int y) => set(player, x, y);

        public int X { get => _pos.X; set => _pos.X = value; }

        public int Y { get => _pos.Y; set => _pos.Y = value; }

        public FPoint Coordinate { get => _pos; set => _pos = value; }

        /// <summary>The player's place in the team; -1 for nobody.</summary>
        public int ID { get; set; }

        public TeamPlayer? Player { get; set; }

        /// <summary>
        /// Copies the player's TeamID as it is at this moment, so a later setTeamID doesn't reach
        /// ID.
        /// </summary>
        public void set(TeamPlayer? player, int x, int y)
        {
            Player = player;
            _pos = new FPoint(x, y);
            ID = player?.TeamID ?? -1;
        }
    }
}
