/*
 * Fills one row of the line-up from a team player. pullData reads MyItem and writes it into the
 * labels, backs and icon that the layout has set. The shirt's colour comes from ShirtOf, which
 * asks the running match what each side wears, so MatchDirector needs a current match whenever a
 * player with shirt data is shown.
 */
using Zendria.Client.Figures;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>A player in the line-up: his shirt's colour and number, his name, his kind and his power-up.</summary>
public sealed class LineupPlayerController : QovListItem<TeamPlayer>
{
    public Graphic numberBack { get => Need(field); set; }

    public Label squadNumber { get => Need(field); set; }

    public Label playerName { get => Need(field); set; }

    public Image powerupIcon { get => Need(field); set; }

    public Graphic typeBack { get => Need(field); set; }

    public Label typeSym { get => Need(field); set; }

    protected override void pullData()
    {
        var (player, type) = (MyItem, MyItem.Type);
        if (player.Team is { } team)
        {
            // The slot lookup reads Customization, so it is parsed here on first need. If it is
            // still null afterwards, or has no shirt for this player's set, numberBack keeps the
            // colour it had.
            if (team.Customization == null) team.ParseCustomizations();
            if (team.Customization?.getSlotData("jersey-shirt", KitFigure.SetOf(player)) != null) numberBack.Color = ShirtOf(player, team);
        }
        (squadNumber.Text, playerName.Text, typeSym.Text) = ($"{player.SquadNumber}", player.Name, LocMan.Get("PLAYER_SYM_" + type.SymbolicName));
        typeBack.Color = PlayerTypeColors.OfSymbol(type.SymbolicName);
        // Missing Rules count as power-ups turned off.
        powerupIcon.Enabled = type.Powerup.IsPowerup && player.Rules is { PowerupsEnabled: true };
        if (powerupIcon.Enabled) powerupIcon.Sprite = PowerupIcons.Get(type.Powerup);
    }

    // Where both teams' shirts look alike, he doesn't wear his own.
    private static Color ShirtOf(TeamPlayer player, UserTeam team)
    {
        var players = MatchDirector.Current.playerWrangler;
        var worn = player.Type.IsGoalkeeper ? players.keeperOverrides : players.jerseyOverrides;
        // Both override lists hold the home side at 0 and the away side at 1.
        return TeamColors.Of(team, worn[team == MatchDirector.match.HomeTeam ? 0 : 1], KitFigure.SetOf(player)).Primary;
    }
}
