namespace Zendria.Client.MatchScene.Control.Planning;

public sealed partial class PitchPointer
{
    /// <summary>The order of preference. "Marked" ground offers something.</summary>
    public enum SelectionPriorityMode
    {
        /// <summary>The first player and the first tile, both.</summary>
        AllEqual = 0,
        HomePlayer_AwayPlayer_Ground = 1,
        AwayPlayer_HomePlayer_Ground = 2,
        MarkedGround_HomePlayer_AwayPlayer_Ground = 3,
        MarkedGround_AwayPlayer_HomePlayer_Ground = 4,
    }

    /// <summary>Whoever makes something of taps on the pitch. Tiles without the flag only tell where a player was met.</summary>
    public interface GameplaySelectionProcessor
    {
        void ProcessPointerDown(PlayerInstance? player, bool tile, int x, int y);

        void ProcessSelection(PlayerInstance? player, bool tile, int x, int y);

        void ProcessHover(PlayerInstance? player);

        void ProcessRightClick();
    }

    /// <summary>Whoever lets things be dragged from tile to tile.</summary>
    public interface SpecialDraggingListener
    {
        void SpecialDragStart(int x, int y);

        void SpecialDragTile(int x, int y);

        void SpecialDragEnd(int x, int y);
    }

    private readonly record struct Selection(PlayerInstance? Player, bool IsTile, FPoint Tile);
}
