namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>Where a power-up is worth its price. A longer run or kick is so only on tiles that can't be reached without it.</summary>
internal static class PowerupReach
{
    public static bool HelpsAnywhere(PlayerInstance player)
    {
        var rules = MatchDirector.rules;
        return Enumerable.Range(0, rules.FieldWidth * rules.FieldLength)
            .Any(i => HelpsTo(player, i % rules.FieldWidth, i / rules.FieldWidth));
    }

    public static bool HelpsTo(PlayerInstance player, int x, int y)
    {
        var powerup = player.BasePlayer.Type.Powerup;
        return !OnlyWidens(powerup)
            || IsNew(mask => player.GetMoveValueForField(x, y, mask, true), powerup.MoveMask)
            || IsNew(mask => player.GetKickValueForField(x, y, mask), powerup.KickMask);

        // A low kick that becomes a high one is new, too.
        static bool IsNew(Func<int, int> value, int mask) => mask > 0 && value(mask) > 0 && value(mask) != value(0);
    }

    private static bool OnlyWidens(PowerupDefinition powerup) => (powerup.MoveMask > 0 || powerup.KickMask > 0) && powerup is
    {
        BallImmunity: false, MoveFieldSkip: false, KickFieldSkip: false, ActionDelay: false, ProvokePenalty: false, RelayBall: false,
    };
}
