/*
 * Arms, uses and takes back the selected player's power-up. A press on its button goes through
 * OnActivatePowerup, which either puts it aside, tells why it is forbidden, arms it for runs or
 * kicks, or uses it at once. While one is armed, powerupPrimed, the two mask overrides of the tile
 * manager and the static rainbow flag belong together: they are set here and reset together by
 * Disarm. Turning the switch can drop an armed power-up that doesn't fit the new side.
 */
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.MatchScene.Control.Planning;

// An armed power-up goes with the next tap on a tile. One that needs no tile is used at once.
public sealed partial class PlayerHUD
{
    private const float ReasonSeconds = 2.5f;

    /// <summary>ID of the armed power-up, or -1.</summary>
    public int powerupPrimed { get; set; } = -1;

    public void OnActivatePowerup()
    {
        if (Selected is not { } player) return;
        var powerup = player.BasePlayer.Type.Powerup;
        // A second press takes back what is armed, or what is planned without needing a tile. One
        // planned with a tile but not armed is armed anew instead, so that another tile can be
        // chosen.
        if (powerupPrimed >= 0 || player.Action.PowerupID == powerup.ID && !IsForRuns(powerup) && !IsForKicks(powerup))
        {
            PutAside(player);
            ShowTiles(player, kickSwitch.rightSelected && player.BallPossesion);
            return;
        }
        if (!player.CanActivatePowerup(prepPhase: true, out var missing))
        {
            // It lies on the pitch while the time to plan runs out.
            UIManager.DialogMgr.ShowMessageBox(LocMan.Get(ReasonFor(missing)), LocMan.Get("DLG_OK"), timeout: ReasonSeconds);
            return;
        }
        (tileManager.kickMaskOverride, tileManager.moveMaskOverride) = (powerup.KickMask, powerup.MoveMask);
        // The masks above have to be set by now, as Arm shows the tiles. A power-up for both runs
        // and kicks begins with runs, because that is asked first.
        if (IsForRuns(powerup)) Arm(player, kicks: false);
        else if (IsForKicks(powerup)) Arm(player, kicks: true);
        else UseAtOnce(player);
        puGlow.Enabled = true;
        // Set last: as long as it is -1, a call of OnKickSwitch while Arm turns the switch doesn't
        // reach DropUnfit.
        powerupPrimed = powerup.ID;
    }

    /// <summary>The user chose between runs and kicks.</summary>
    public void OnKickSwitch()
    {
        if (MatchDirector.match.PenaltyMode || Selected is not { } player) return;
        Scene.gameAudioSource.PlayOnce(Scene.sounds.kickMoveSwitch);
        if (powerupPrimed >= 0 && MatchDirector.rules.PowerupsEnabled) DropUnfit(player, MatchDirector.rules.GetPowerup(powerupPrimed));
        ShowTiles(player, kickSwitch.rightSelected);
    }

    private static bool IsForRuns(PowerupDefinition powerup) =>
        powerup.MoveMask >= 0 || powerup.BallImmunity || powerup.MoveFieldSkip || powerup.ProvokePenalty;

    private static bool IsForKicks(PowerupDefinition powerup) => powerup.KickMask >= 0 || powerup.RelayBall;

    private void Arm(PlayerInstance player, bool kicks)
    {
        EngineLog.Info(kicks ? "Kick based powerup" : "Movement based powerup");
        if (kickSwitch.rightSelected != kicks) kickSwitch.OnSwitch();
        Scene.ChangeOrders(player, () =>
        {
            // It may be planned already: it comes back with the new tile.
            player.CancelPowerup();
            if (kicks) player.Action.IsKicking = false;
            else player.Action.IsMoving = false;
        });
        ShowCancel(player);
        tileManager.HideAllTiles();
        GroundTileData.rainbow = true;
        ShowTiles(player, kicks);
    }

    private void UseAtOnce(PlayerInstance player)
    {
        EngineLog.Info("Idle powerup");
        Scene.ChangeOrders(player, player.ActivatePowerup);
    }

    private void DropUnfit(PlayerInstance player, PowerupDefinition powerup)
    {
        // Returns when the power-up may stay. With MoveMask -1 and KickMask 2 it stays on the kick
        // side and is dropped on the run side; with a MoveMask of 0 or more it is the other way
        // round.
        if (kickSwitch.rightSelected ? powerup.MoveMask < 0 : powerup.MoveMask >= 0 || !IsForKicks(powerup)) return;
        PutAside(player);
    }

    private void PutAside(PlayerInstance player)
    {
        // The order is changed first, since ShowCancel and ShowPowerups read it. No tiles are left
        // afterwards, so the callers show them again.
        Scene.ChangeOrders(player, player.CancelPowerup);
        ShowCancel(player);
        tileManager.HideAllTiles();
        Disarm();
        ShowPowerups();
    }

    private static string ReasonFor((ActivationRequirement Requirement, RequirementValue Value) missing)
    {
        // Becomes part of the text's key: HaveBall with Must gives PLIMIT_PLAYER_MUST_HAVE_BALL.
        var must = missing.Value == RequirementValue.Must ? "MUST" : "MUST_NOT";
        return missing.Requirement switch
        {
            ActivationRequirement.Moving => $"PLIMIT_PLAYER_{must}_MOVE",
            ActivationRequirement.Kicking => $"PLIMIT_PLAYER_{must}_KICK",
            ActivationRequirement.Idle => $"PLIMIT_PLAYER_{must}_BE_IDLE",
            ActivationRequirement.OwnGoalArea => $"PLIMIT_PLAYER_{must}_BE_IN_OWN_GOAL",
            ActivationRequirement.OwnPenaltyArea => $"PLIMIT_PLAYER_{must}_BE_IN_OWN_PENALTY",
            ActivationRequirement.OpponentPenaltyArea => $"PLIMIT_PLAYER_{must}_BE_IN_OPPONENT_PENALTY",
            ActivationRequirement.HaveBall => $"PLIMIT_PLAYER_{must}_HAVE_BALL",
            ActivationRequirement.TeamPossesion => $"PLIMIT_PLAYER_TEAM_{must}_HAVE_BALL",
            _ => "PLIMIT_UNKNOWN",
        };
    }
}
