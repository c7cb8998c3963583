/*
 * Shows the selected player on the card and passes clicks on to the editor or to its own handlers.
 * SetPlayer stores player, team and formation, which the editing and power-up handlers read later,
 * and fills the view through Refresh. Show and Hide only move the shutter, so SetPlayer has to
 * come first for the card to show the right player.
 */
using Zendria.Client.Figures;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Portraits;
using Zendria.Client.Metagame;

namespace Zendria.Client.FrontEnd.Lineup;

/// <summary>The line-up editor's card of the selected player. His manager may give him another number and name.</summary>
public sealed partial class PlayerInfoController : Component
{
    private TeamPlayer? _myPlayer;
    private UserTeam? _myTeam;
    private TeamFormation? _myFormation;

    /// <summary>The editor that owns the card.</summary>
    public TeamEditPanel parentPanel { get => Need(field); set; }

    public Shutter myShutter => field ??= Need(Object.GetComponent<Shutter>());

    /// <summary>Whom the card was opened for on the pitch; none for somebody from the strip.</summary>
    public PlayerInstance? myInstance { get; private set; }

    public InputField txtPlayerNumber => View.Number;

    public InputField txtPlayerName => View.Name;

    public Button btnDetails => View.Details;

    public Button btnPowerup => View.Powerup;

    public Button btnSwap => View.Swap;

    public Button btnUpgrade => View.Upgrade;

    public Button btnClose => View.Close;

    /// <summary>
    /// Creating the view adds the controls to the object, so it happens once, on first use, and the
    /// result is kept.
    /// </summary>
    private PlayerInfoView View => field ??= new(Object);

    private static IUserSession Session => Need(IUserSession.Current);

    public void SetPlayer(PlayerInstance pi, UserTeam team, TeamFormation formation)
    {
        SetPlayer(pi.BasePlayer, team, formation);
        // The other overload clears myInstance, so this must follow the call.
        myInstance = pi;
    }

    public void SetPlayer(TeamPlayer player, UserTeam team, TeamFormation formation)
    {
        myInstance = null;
        _myPlayer = player;
        _myTeam = team;
        _myFormation = formation;
        // Comes last, as Refresh reads the formation stored above.
        Refresh(player);
    }

    public void Show() => myShutter.Show();

    public void Hide() => myShutter.Hide();

    /// <summary>What is being typed counts, although the player goes on to something else.</summary>
    public void EndEditing()
    {
        // Has to run while _myPlayer is still the one being edited: the handlers write to whoever
        // is stored there, so after SetPlayer the text would go to the next player.
        View.Number.EndEditing();
        View.Name.EndEditing();
    }

    /// <summary>
    /// The handlers read parentPanel and _myPlayer only when they run, so both may be set after
    /// creation.
    /// </summary>
    protected override void OnCreated()
    {
        View.Number.EditEnded += (_, _) => OnNumberEdited();
        View.Name.EditEnded += (_, _) => OnNameEdited();
        View.Powerup.Clicked += OnShowPowerupInfo;
        // The status button starts a swap just as the swap button does.
        View.Place.Clicked += () => parentPanel.OnStartSwap();
        View.Details.Clicked += () => parentPanel.ShowDetails(_myPlayer);
        View.Swap.Clicked += () => parentPanel.OnStartSwap();
        View.Upgrade.Clicked += () => parentPanel.OnUpgrade();
        View.Close.Clicked += OnClose;
    }

    private void Refresh(TeamPlayer player)
    {
        View.Name.SetText(player.Name, sound: false);
        View.Number.SetText($"{player.SquadNumber}", sound: false);
        // TeamID serves as the position in the inventory's list. Outside the list there is no
        // item, and the name of the player's type stands in below.
        var item = Session.Inventory.TeamPlayerItems.ElementAtOrDefault(player.TeamID)?.Item;
        (View.Description.Text, View.Type.Text) = (LocMan.Translate(item?.Description), LocMan.Translate(item?.Name ?? player.Type.Name));
        ShowPowerup(player.Type.Powerup);
        EngineLog.Info($"Body path: '{PlayerPictures.BodyPath(KitFigure.BodyOf(player))}'");
        View.Body.ShowBody(player);
        View.Upgrade.Object.SetActive(player.Type.UpgradableTo.Count > 0);
        // One upgrade with complete cards is enough. This changes only the look; whether the
        // button is there at all depends on the type having upgrades.
        View.ShowUpgrade(CardProgress.ForUpgrade(player.Type, Session).Any(static cards => cards.IsComplete));
        // Without a formation he counts as on the bench.
        var plays = _myFormation?.IsPlayerInFormation(player) == true;
        View.Status.Text = LocMan.Get(plays ? "LINEUP_STATUS_ACTIVE" : "LINEUP_STATUS_BENCH");
        View.Status.Color = plays ? new Color(0, 1, 0) : new Color(0.7f, 0.7f, 0.7f);
    }

    private void ShowPowerup(PowerupDefinition powerup)
    {
        View.Powerup.Object.SetActive(powerup.IsPowerup);
        if (!powerup.IsPowerup) return;
        // A missing or unknown icon is only logged; the sprite and cost are set all the same.
        if (powerup.FrontEndIcon.Length == 0) EngineLog.Warning($"Powerup '{powerup.FrontEndName}' has NO front end icon");
        else if (!PowerupIcons.Has(powerup))
            EngineLog.Warning($"Powerup '{powerup.FrontEndName}' references unknown icon '{powerup.FrontEndIcon}'");
        View.PowerupIcon.Sprite = PowerupIcons.Get(powerup);
        View.PowerupCost.Text = $"{powerup.Cost / 10}";
    }
}
