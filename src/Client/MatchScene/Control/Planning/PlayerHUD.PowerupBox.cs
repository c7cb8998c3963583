/*
 * Fills and colours the box of the selected player's power-up. ShowPowerups begins by hiding the
 * box and leaves it hidden without a selection or a power-up the rules allow; otherwise it
 * compares the cost with the team's points and goes on to ShowAffordable or ShowTooExpensive. The
 * box doesn't follow the orders by itself: after a change of order or selection, ShowPowerups has
 * to be called again.
 */
using Zendria.Client.Figures;

namespace Zendria.Client.MatchScene.Control.Planning;

// The box of the selected player's power-up. Points and costs are counted in tenths.
public sealed partial class PlayerHUD
{
    public void HideAllPowerups()
    {
        powerupShutter.periodicPulse = false;
        powerupShutter.Hide();
    }

    public void ShowPowerups()
    {
        HideAllPowerups();
        if (Selected is not { } player || !HasPowerup(player)) return;
        var powerup = player.BasePlayer.Type.Powerup;
        (puName.Text, puCostText.Text) = (LocMan.Get(powerup.FrontEndName), $"{powerup.Cost / 10}");
        (puInfo.Text, puInfo.Color) = (ShortInfo(powerup), Color.White);
        puIcon.Sprite = PowerupIcons.Get(powerup);
        // A power-up that is planned already counts as affordable even if fewer points than its
        // cost are left, so it can still be taken back.
        if (PointsLeft >= powerup.Cost || player.Action.PowerupID == powerup.ID) ShowAffordable(player);
        else ShowTooExpensive(powerup.Cost - PointsLeft);
        powerupShutter.Show();
    }

    /// <summary>Points out where the points are missing.</summary>
    public void OnTooExpensive() => (MatchDirector.IsAway ? Scene.AwaySemaphore : Scene.HomeSemaphore)?.powerupPoke.Poke();

    private static int PointsLeft => MatchDirector.match.PowerupPtsLeft(MatchDirector.MyTeamID);

    // Power-ups of a server's own rules may have no short text.
    private static string ShortInfo(PowerupDefinition powerup)
    {
        var key = powerup.FrontEndName + "_SHORT";
        return LocMan.Contains(key) ? LocMan.Get(key) : "";
    }

    internal static bool HasPowerup(PlayerInstance player) =>
        player.BasePlayer.Type.Powerup.IsPowerup && MatchDirector.rules.PowerupsEnabled;

    private void ShowTooExpensive(int missing)
    {
        // Rounded up to whole points: 1 to 10 missing tenths read as 1, 11 as 2. Rounding down
        // would report 0 points missing for 9 tenths.
        puInfo.Text = LocMan.Format("POWERUP_MISSING", (missing + 9) / 10);
        puInfo.Color = Theme.Colors.Sun;
        puCostBack.Color = Theme.Colors.BerryDeep;
        puIcon.Color = puName.Color = puCostText.Color = Color.White;
        puGlow.Enabled = btnActivatePowerup.Interactable = false;
    }

    // The button stays alive when the player mustn't use it now: pressing it tells why.
    private void ShowAffordable(PlayerInstance player)
    {
        puCostBack.Color = Theme.Colors.GrassDeep;
        bool isAllowed = player.CanActivatePowerup(prepPhase: true, out var missing);
        puIcon.Color = puCostText.Color = isAllowed ? Color.White : Theme.Colors.Berry;
        puGlow.Enabled = player.Action.PowerupID >= 0;
        btnActivatePowerup.Interactable = true;
        // A broken condition goes before a lack of gain, and either one replaces the short text
        // that ShowPowerups has just put there.
        var warning = !isAllowed ? ReasonFor(missing) : !PowerupReach.HelpsAnywhere(player) ? "POWERUP_NO_GAIN" : null;
        if (warning != null) (puInfo.Text, puInfo.Color) = (LocMan.Get(warning), Theme.Colors.Sun);
    }
}
