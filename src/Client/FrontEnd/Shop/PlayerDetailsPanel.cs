using Zendria.Client.Figures;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Portraits;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>Presents a kind of player that the store sells: what he looks like, what he can do, and how far he runs and kicks.</summary>
public sealed partial class PlayerDetailsPanel : Component
{
    private bool _firstTime = true;
    private bool _doMatrixSetup;

    public PlayerType? ptype { get; private set; }

    /// <summary>Whom the user would get. None if there is no place for him.</summary>
    public TeamPlayer? Newcomer { get; private set; }

    private PlayerDetailsView View => field ??= new(Object);

    /// <summary>There, how far he runs and kicks stands beside him instead of below.</summary>
    public void LieInWideWindow() => Object.WhenTurned(View.Lie);

    public void SetPlayerType(VorizaItem item)
    {
        Show(GameRules.DefaultRules?.GetPlayerType(item.Meta("tag") ?? ""), item);
        EngineLog.Info($"Body path: '{PlayerPictures.BodyPath(item.Meta("player-body"))}'");
        Newcomer = ptype is null ? null : Newcomers.Find(item);
        if (Newcomer is not null) View.MainImage.ShowBody(Newcomer);
        else View.MainImage.ShowBody(item);
        View.ShowSquad(IUserSession.Current?.TeamManager.Team.Players.Count(player => player.Type.Tag == ptype?.Tag) ?? 0);
        View.ShowCards(IUserSession.Current is { } session && CardProgress.Of(item, session) is { Owned: > 0 } progress ? progress : null);
    }

    /// <summary>Tells the same of somebody who belongs to the squad.</summary>
    public void SetPlayer(TeamPlayer player, VorizaItem? item)
    {
        Show(player.Type, item);
        View.Name.Text = player.Name;
        View.MainImage.ShowBody(player);
        View.ShowSquad(0);
        View.ShowCards(null);
    }

    private void Show(PlayerType? type, VorizaItem? item)
    {
        ptype = type;
        (View.Name.Text, View.Description.Text) = (LocMan.Translate(item?.Name), LocMan.Translate(item?.Description));
        View.TypeName.Text = ptype is null ? "" : LocMan.Get("PLAYER_SYM_" + ptype.SymbolicName);
        View.TypeBack.Color = PlayerTypeColors.OfSymbol(ptype?.SymbolicName ?? "");
        ShowPowerup(ptype?.Powerup, GameRules.DefaultRules is { PowerupsEnabled: true });
        ShowReach();
    }

    protected override void OnFrame()
    {
        if (!_doMatrixSetup && (_firstTime || _attacksRight == App.Graphics.IsWide)) return;
        _doMatrixSetup = false;
        SetupMatrix();
    }

    private void ShowPowerup(PowerupDefinition? powerup, bool allowed)
    {
        var shown = allowed && powerup is { IsPowerup: true };
        View.Powerup.SetActive(shown);
        View.NoPowerup.Object.SetActive(allowed && !shown);
        if (!shown || powerup is null) return;
        (View.PowerupName.Text, View.PowerupDescription.Text) = (LocMan.Get(powerup.FrontEndName), LocMan.Get(powerup.Description));
        View.PowerupCost.Text = LocMan.Format("GENERIC_PTS_COUNT", powerup.Cost / 10);
        View.PowerupIcon.Sprite = PowerupIcons.Get(powerup);
    }
}
