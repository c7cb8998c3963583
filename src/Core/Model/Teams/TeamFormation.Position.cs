/*
 * Ties a spot in the half to a player and his team number; set replaces the three together, while
 * the property setters change them one at a time.
 */
namespace Zendria.Core.Model;

public sealed partial class TeamFormation
{
    /// <summary>One spot and who stands there.</summary>
    public sealed class Position
    {
        public Position(TeamPlayer? player, int x, int y) => set(player, x, y);

        /// <summary>
        /// Builds a new point with the old Y, so the other coordinate survives.
        /// </summary>
        public int X { get => Coordinate.X; set => Coordinate = new FPoint(value, Coordinate.Y); }

        public int Y { get => Coordinate.Y; set => Coordinate = new FPoint(Coordinate.X, value); }

        public FPoint Coordinate { get; set; }

        /// <summary>The player's place in the team; -1 for nobody.</summary>
        public int ID { get; set; }

        public TeamPlayer? Player { get; set; }

        public void set(TeamPlayer? player, int x, int y)
        {
            Player = player;
            Coordinate = new FPoint(x, y);
            ID = player?.TeamID ?? -1;
        }
    }
}
