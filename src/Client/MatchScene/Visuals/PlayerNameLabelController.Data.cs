/*
 * Fills a name label with its player's type, name, ball and power-up. Setting Player to a view
 * stores his instance first and then calls pullData, which leaves the widths to ShowName and the
 * power-up to PullPowerup. The frame update follows possession by itself, but a changed name or
 * type shows only after another pullData.
 */
using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals;

public sealed partial class PlayerNameLabelController
{
    private static readonly Color s_attack = new(1, 0, 0), s_middle = new(1, 0.5f, 0), s_defence = new(0, 0, 1), s_goal = new(0.5f, 0, 1);

    /// <summary>Fills the label from its player.</summary>
    public void pullData()
    {
        if (Player == null || _pinstance is not { } player) return;
        var type = player.BasePlayer.Type;
        txtTypeTag.Text = LocMan.Get("PLAYER_SYM_" + type.SymbolicName);
        tagBackground.Color = ColorOf(type);
        txtPlayerName.Text = player.BasePlayer.Name;
        _lastBallPossesion = player.BallPossesion;
        // Needs the name and possession set above: it measures the text for the label's width and
        // passes the stored possession on to ShowBall.
        ShowName();
        PullPowerup(type.Powerup, player.BasePlayer.Rules is { PowerupsEnabled: true });
        if (DoZiriVadeded.Instance != null)
        {
            var own = Player.IsSeenAsOwn;
            backgroundPanel.Color = own ? new Color(0, 2, 3, 0.3f) : new Color(0.2f, 0, 0, 0.3f);
        }
    }

    /// <summary>
    /// The symbolic name decides first, then the tag's first three letters in lower case:
    /// "midfield" gives s_middle, "Mid" grey. The length check keeps the slice from throwing on
    /// shorter tags.
    /// </summary>
    private static Color ColorOf(PlayerType type) => type.SymbolicName switch
    {
        "ATK" => s_attack,
        "MID" => s_middle,
        "DEF" => s_defence,
        "GLK" or "GK" => s_goal,
        _ => type.Tag.Length < 3 ? new Color(0.3f, 0.3f, 0.3f) : type.Tag[..3] switch
        {
            "atk" => s_attack,
            "mid" => s_middle,
            "def" => s_defence,
            "glk" => s_goal,
            _ => new Color(0.3f, 0.3f, 0.3f),
        },
    };

    private void PullPowerup(PowerupDefinition powerup, bool allowed)
    {
        var shown = powerup.IsPowerup && allowed;
        powerupPanel.SetActive(shown);
        // Plate and power-up together have their middle over the player.
        if (backgroundPanel.Object.Parent is { } plate) plate.Rect.AnchoredPosition = new Vector2(-PowerupRoom / 2 * PlateScale, 0);
        powerupActiveText.Enabled = shown;
        if (!shown) return;
        icoPowerup.Sprite = PowerupIcons.Get(powerup);
        powerupActiveText.Text = LocMan.Get(powerup.FrontEndName) + "!";
    }
}
