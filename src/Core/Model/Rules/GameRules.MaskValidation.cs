/*
 * Checks the movement and kick masks of the player types and brings them to one common size per
 * kind. MeasureMasks has to run first, as it sets the sizes that ResizeMasks goes by;
 * CheckMaskPaths belongs after the resizing and works out the paths that are then missing.
 * CheckPowerupMasks makes sure that the powerup of a type refers to masks which that type has.
 */
namespace Zendria.Core.Model;

public sealed partial class GameRules
{
    /// <summary>Rules have a few thousand cells. One large mask would enlarge hundreds of tiny ones.</summary>
    private const int MaxMaskCells = 200_000;

    private void MeasureMasks()
    {
        // The limit is tested before the costly work: calculating steps and enlarging masks.
        CheckMaskCells("movement", type => type.MovementMasksCount, (type, i) => type.GetMovementMask(i));
        CheckMaskCells("kick", type => type.KickMasksCount, (type, i) => type.GetKickMask(i));
        MovementSize = 0;
        KickSize = 0;
        foreach (var type in _playerTypes)
        {
            MovementSize = Math.Max(MovementSize, LargestSide(type, "movement", type.MovementMasksCount, type.GetMovementMask));
            KickSize = Math.Max(KickSize, LargestSide(type, "kick", type.KickMasksCount, type.GetKickMask));
        }

        CheckMaskSize("Movement", MovementSize);
        // The size is known to be odd here, so halving gives the middle index: 7 gives 3.
        MovementCenter = MovementSize / 2;
        CheckMaskSize("Kick", KickSize);
        KickCenter = KickSize / 2;
    }

    private void CheckMaskCells(string kind, Func<PlayerType, int> countOf, Func<PlayerType, int, MatrixMask?> maskAt)
    {
        var masks = _playerTypes.SelectMany(type => Enumerable.Range(0, countOf(type)).Select(i => maskAt(type, i)))
            .OfType<MatrixMask>().ToList();
        // The largest side counts for each mask, since they are all brought to it: 100 masks with
        // a single one of 51 x 51 make 260,100 cells and are refused. Without masks the side is 0,
        // which passes here and is left to CheckMaskSize.
        var side = masks.Select(mask => Math.Max(mask.Width, mask.Height)).DefaultIfEmpty().Max();
        // Widened to long first, because an int product could overflow and slip below the limit.
        Require(
            (long)masks.Count * side * side <= MaxMaskCells,
            $"{masks.Count} {kind} masks of {side} x {side} cells are too much");
    }

    private int LargestSide(PlayerType type, string kind, int count, Func<int, MatrixMask?> maskAt)
    {
        var largest = 0;
        for (var i = 0; i < count; i++)
        {
            // An empty slot is passed over here; CheckMaskPaths is the one that refuses it.
            if (maskAt(i) is not { } mask)
                continue;

            largest = Math.Max(largest, Math.Max(mask.Width, mask.Height));
            Require(
                mask.CalculateSteps(),
                $"Player type '{type.Tag}' has an invalid {kind} mask #{i} - some fields are unreachable.");
        }

        return largest;
    }

    private void CheckMaskSize(string kind, int size)
    {
        Require(size >= 3, $"{kind} mask must be at least 3 x 3, got {size}");
        Require(size % 2 != 0, $"{kind} mask size must be an odd number, got {size}");
    }

    private void ResizeMasks(PlayerType type)
    {
        Resize(type.MovementMasksCount, type.GetMovementMask, type.SetMovementMask, MovementSize);
        Resize(type.KickMasksCount, type.GetKickMask, type.SetKickMask, KickSize);

        static void Resize(int count, Func<int, MatrixMask?> maskAt, Action<int, MatrixMask?> replace, int size)
        {
            for (var i = 0; i < count; i++)
            {
                // Masks that already fit are not replaced and so keep the steps calculated in
                // LargestSide.
                if (maskAt(i) is { } mask && (mask.Width != size || mask.Height != size))
                    replace(i, mask.GetResized(size, size));
            }
        }
    }

    private void CheckPowerupMasks(PlayerType type)
    {
        var powerup = type.Powerup;
        if (powerup.IsPowerup)
        {
            Check("kick", powerup.KickMask, type.KickMasksCount, type.GetKickMask);
            Check("movement", powerup.MoveMask, type.MovementMasksCount, type.GetMovementMask);
        }

        void Check(string kind, int index, int count, Func<int, MatrixMask?> maskAt)
        {
            var reference =
                $"Player type '{type.Tag}' uses powerup '{powerup.Tag}' which references {kind} mask #{index}, but ";
            // Comes before the lookup so that maskAt is not asked for an index past the end. With
            // 3 masks, index 2 passes and 3 is refused.
            Require(
                index < count,
                reference + $"the player type has only {count} masks defined (0 is first)");
            // A negative index stands for no mask of this kind and passes both tests without a
            // lookup.
            Require(index < 0 || maskAt(index) is not null, reference + "the mask is null/invalid.");
        }
    }

    /// <summary>Masks that were resized have no paths yet.</summary>
    private void CheckMaskPaths()
    {
        foreach (var type in _playerTypes)
        {
            Check("Movement", type, type.MovementMasksCount, type.GetMovementMask);
            Check("Kick", type, type.KickMasksCount, type.GetKickMask);
        }

        void Check(string kind, PlayerType type, int count, Func<int, MatrixMask?> maskAt)
        {
            for (var i = 0; i < count; i++)
            {
                // Steps are calculated only where they are missing; a null mask or one with
                // unreachable fields is refused.
                Require(
                    maskAt(i) is { } mask && (mask.steps is not null || mask.CalculateSteps()),
                    $"{kind} mask paths [{i}] cannot be resolved for player type {type.Name} [{type.SymbolicName}]");
            }
        }
    }
}
