/*
 * Applies the editing in EditedMasks to a type's movement masks. With 2 values, a click switches a
 * cell between 0 and 1.
 */
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.DevTools;

internal sealed class EditedMoves(TileManager tiles) : EditedMasks(tiles, "Move", 2)
{
    public override bool IsShown { get => Tiles.autoShowMove; set => Tiles.autoShowMove = value; }

    public override string Describe(PlayerType type)
    {
        // Counts the cells that aren't 0: a mask fresh from Add gives 49 - 48 = 1.
        var mask = MaskOf(type);
        return $"Move\n{mask.Width * mask.Height - Count(type, 0)} tiles";
    }

    public override int CountOf(PlayerType type) => type.MovementMasksCount;

    protected override MatrixMask? Get(PlayerType type, int index) => type.GetMovementMask(index);

    protected override void Set(PlayerType type, int index, MatrixMask mask) => type.SetMovementMask(index, mask);

    protected override void Override(int index) => Tiles.moveMaskOverride = index;
}
