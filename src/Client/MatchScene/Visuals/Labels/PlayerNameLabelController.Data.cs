using Zendria.Client.Figures;
using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Labels;

public sealed partial class PlayerNameLabelController
{
    private static readonly Color s_otherSide = Color.Hex(0x7A2436);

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
        PullPowerup(type.Powerup, player.BasePlayer.Rules is { PowerupsEnabled: true });
        ShowName();
        if (DoZiriVadeded.Instance != null)
        {
            backgroundPanel.Color = _isPlain ? DoZiriVadeded.Instance.teamColors[Player.MatchTeamID].Primary : Player.IsSeenAsOwn ? Theme.Colors.Night : s_otherSide;
        }
    }

    private void PullPowerup(PowerupDefinition powerup, bool allowed)
    {
        var shown = powerup.IsPowerup && allowed && !_isPlain;
        powerupPanel.SetActive(shown);
        powerupActiveText.Enabled = powerup.IsPowerup && allowed;
        if (!powerupActiveText.Enabled) return;
        icoPowerup.Sprite = PowerupIcons.Get(powerup);
        powerupActiveText.Text = PowerupName + "!";
    }
}
