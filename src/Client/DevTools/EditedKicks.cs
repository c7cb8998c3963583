/*
 * Applies the editing in EditedMasks to a type's kick masks, by forwarding to PlayerType and to
 * the tiles' kick settings. The 3 given to the base takes a clicked cell through 0, 1, 2 and back
 * to 0.
 */
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.DevTools;

/// <summary>A cell is out of reach, or reached by a low or by a high kick.</summary>
internal sealed class EditedKicks(TileManager tiles) : EditedMasks(tiles, "Kick", 3)
{
    public override bool IsShown { get => Tiles.autoShowKick; set => Tiles.autoShowKick = value; }

    public override string Describe(PlayerType type)
    {
        // Five cells of 1 and three of 2 read "8 (5+3)".
        var (low, high) = (Count(type, 1), Count(type, 2));
        return $"Kick\n{low + high} ({low}+{high})";
    }

    public override int CountOf(PlayerType type) => type.KickMasksCount;

    protected override MatrixMask? Get(PlayerType type, int index) => type.GetKickMask(index);

    protected override void Set(PlayerType type, int index, MatrixMask mask) => type.SetKickMask(index, mask);

    protected override void Override(int index) => Tiles.kickMaskOverride = index;
}
