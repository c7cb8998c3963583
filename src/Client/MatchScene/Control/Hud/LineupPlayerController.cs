using Zendria.Client.Figures;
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
        if (player.Team is { } team && team.Customization == null) team.ParseCustomizations();
        var kit = type.IsGoalkeeper ? "jersey-alternative" : "jersey-primary";
        if (player.Team?.Customization?.getSlotData("jersey-shirt", kit) is { } shirt) numberBack.Color = Util.fromPreset(shirt.getColor("primary"));
        (squadNumber.Text, playerName.Text, typeSym.Text) = ($"{player.SquadNumber}", player.Name, LocMan.Get("PLAYER_SYM_" + type.SymbolicName));
        typeBack.Color = PlayerTypeColors.OfSymbol(type.SymbolicName);
        powerupIcon.Enabled = type.Powerup.IsPowerup && player.Rules is { PowerupsEnabled: true };
        if (powerupIcon.Enabled) powerupIcon.Sprite = PowerupIcons.Get(type.Powerup);
    }
}
