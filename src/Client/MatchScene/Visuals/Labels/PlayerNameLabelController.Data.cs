/*
 * Copies the player's type, name, ball and power-up into the widgets that Build made. It runs when
 * Player is set and again when playback starts or ends, since _isPlain decides what is shown.
 */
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
        // This and the ball flag come before ShowName: it lays out the plate from both, through
        // PowerupRoom and _lastBallPossesion.
        PullPowerup(type.Powerup, player.BasePlayer.Rules is { PowerupsEnabled: true });
        ShowName();
        if (MatchDirector.Instance is not { } scene) return;
        var isOther = !_isPlain && !Player.IsSeenAsOwn;
        backgroundPanel.Style = isOther ? StyleOther(scene.RingOf(Player.MatchTeamID)) : s_back;
        // White leaves StyleOther's own gradient as it is; the other two cases colour the pale
        // s_back.
        backgroundPanel.Color = isOther ? Color.White : _isPlain ? scene.teamColors[Player.MatchTeamID].Primary : Theme.Colors.Night;
    }

    // Among many players his name can lie on another one: the edge is as bright as the ring that he stands in.
    private static PanelStyle StyleOther(Color ring)
    {
        var ground = TeamDisc.Darken(ring);
        return s_back with { Upper = ground, Lower = Color.Lerp(ground, Theme.Colors.Ink, 0.25f), Border = 3.5f, BorderColor = TeamDisc.ChooseOnDark(ring) };
    }

    private void PullPowerup(PowerupDefinition powerup, bool allowed)
    {
        var shown = powerup.IsPowerup && allowed && !_isPlain;
        powerupPanel.SetActive(shown);
        // Unlike the panel, the text stays enabled in plain mode, because the caption is shown
        // during playback. Without a power-up the old icon and text remain, but hidden.
        powerupActiveText.Enabled = powerup.IsPowerup && allowed;
        if (!powerupActiveText.Enabled) return;
        icoPowerup.Sprite = PowerupIcons.Get(powerup);
        powerupActiveText.Text = PowerupName + "!";
    }
}
