namespace Zendria.Core.Model;

public sealed partial class GameRules
{
    private void MeasureMasks()
    {
        MovementSize = 0;
        KickSize = 0;
        foreach (var type in _playerTypes)
        {
            MovementSize = Math.Max(MovementSize, LargestSide(type, "movement", type.MovementMasksCount, type.GetMovementMask));
            KickSize = Math.Max(KickSize, LargestSide(type, "kick", type.KickMasksCount, type.GetKickMask));
        }

        CheckMaskSize("Movement", MovementSize);
        MovementCenter = MovementSize / 2;
        CheckMaskSize("Kick", KickSize);
        KickCenter = KickSize / 2;
    }

    private int LargestSide(PlayerType type, string kind, int count, Func<int, MatrixMask?> maskAt)
    {
        var largest = 0;
        for (var i = 0; i < count; i++)
        {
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
            Require(
                index < count,
                reference + $"the player type has only {count} masks defined (0 is first)");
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
                Require(
                    maskAt(i)?.CalculateSteps() == true,
                    $"{kind} mask paths [{i}] cannot be resolved for player type {type.Name} [{type.SymbolicName}]");
            }
        }
    }
}
