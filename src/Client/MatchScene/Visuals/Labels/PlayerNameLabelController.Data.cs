using Zendria.Client.Figures;
using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Labels;

public sealed partial class PlayerNameLabelController
{
    /// <summary>Fills the label from its player.</summary>
    public void pullData()
    {
        if (Player?.PlayerInstance is not { } player) return;
        var type = player.BasePlayer.Type;
        txtTypeTag.Text = LocMan.Get("PLAYER_SYM_" + type.SymbolicName);
        tagBackground.Color = PlayerTypeColors.Of(type);
        tagBackground.Object.SetActive(!_isPlain);
        txtPlayerName.Text = player.BasePlayer.Name;
        _lastBallPossesion = player.BallPossesion;
        ShowName();
        PullPowerup(type.Powerup, player.BasePlayer.Rules is { PowerupsEnabled: true });
        if (DoZiriVadeded.Instance != null)
        {
            var own = Player.IsSeenAsOwn;
            backgroundPanel.Color = _isPlain ? DoZiriVadeded.Instance.teamColors[Player.MatchTeamID].Primary : own ? new Color(0, 2, 3, 0.3f) : new Color(0.2f, 0, 0, 0.3f);
        }
    }

    private void PullPowerup(PowerupDefinition powerup, bool allowed)
    {
        var shown = powerup.IsPowerup && allowed && !_isPlain;
        powerupPanel.SetActive(shown);
        // Plate and power-up together have their middle over the player.
        if (backgroundPanel.Object.Parent is { } plate) plate.Rect.AnchoredPosition = new Vector2(-PowerupRoom / 2 * PlateScale, 0);
        powerupActiveText.Enabled = powerup.IsPowerup && allowed;
        if (!powerupActiveText.Enabled) return;
        icoPowerup.Sprite = PowerupIcons.Get(powerup);
        powerupActiveText.Text = PowerupName + "!";
    }
}
