using Zendria.Client.Figures;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Players;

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
        PullPowerup(type.Powerup, player.BasePlayer.Rules is { PowerupsEnabled: true });
        ShowName();
        if (DoZiriVadeded.Instance is { } scene)
        {
            backgroundPanel.Color = _isPlain ? scene.teamColors[Player.MatchTeamID].Primary
                : Player.IsSeenAsOwn ? Theme.Colors.Night : TeamDisc.Darken(scene.RingOf(Player.MatchTeamID));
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
