using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>Holds the selected and the hovered player.</summary>
public sealed class PlayerSelectionManager : Component
{
    private PlayerManager? _selectedPlayer;
    private PlayerManager? _hoveredPlayer;

    /// <summary>With the newly selected view, or none.</summary>
    public event Action<PlayerManager?>? selectionChanged;

    /// <summary>With the newly hovered view, or none.</summary>
    public event Action<PlayerManager?>? hoverChanged;

    /// <summary>All views by team and player, for those who only know the player.</summary>
    public PlayerManager[][]? managers { get; set; }

    public PlayerManager? SelectedPlayer { get => _selectedPlayer.OrNone(); set => SetSelection(value); }

    public PlayerManager? HoveredPlayer { get => _hoveredPlayer.OrNone(); set => SetHover(value); }

    public PlayerInstance? SelectedPlayerInstance { get => SelectedPlayer?.PlayerInstance; set => SetSelection(Find(value)); }

    public PlayerInstance? HoveredPlayerInstance { get => HoveredPlayer?.PlayerInstance; set => SetHover(Find(value)); }

    public bool HasSelection => SelectedPlayer != null;

    public bool NoSelection => !HasSelection;

    public bool HasHover => HoveredPlayer != null;

    public bool NoHover => !HasHover;

    /// <summary>-1 without a selection.</summary>
    public int SelTeam => SelectedPlayer?.MatchCode.T ?? -1;

    public int SelID => SelectedPlayer?.MatchCode.P ?? -1;

    public int HoverTeam => HoveredPlayer?.MatchCode.T ?? -1;

    public int HoverID => HoveredPlayer?.MatchCode.P ?? -1;

    /// <summary>Whoever is selected needn't be chosen again, and at a penalty nobody can be.</summary>
    internal bool CanChoose(PlayerInstance player) => player.Match is { PenaltyMode: false } && player != SelectedPlayerInstance;

    public void SetSelection(PlayerManager? view)
    {
        if (view == SelectedPlayer) return;
        SelectedPlayer?.Selected = false;
        _selectedPlayer = view;
        view?.Selected = true;
        if (view != null && view == HoveredPlayer) SetHover(null);
        selectionChanged?.Invoke(view);
    }

    /// <summary>Neither the selected player nor one who is on the move can be hovered.</summary>
    public void SetHover(PlayerManager? view)
    {
        if (view == HoveredPlayer) return;
        if (view != null && (view == SelectedPlayer || view.CurrentlyMoving)) view = null;
        HoveredPlayer?.Hovered = false;
        _hoveredPlayer = view;
        view?.Hovered = true;
        hoverChanged?.Invoke(view);
    }

    private PlayerManager? Find(PlayerInstance? player)
    {
        if (player == null) return null;
        if (managers == null) throw new ArgumentException("Player managers array was not set, can't use PlayerInstance");
        if (managers.Length != 2) throw new ArgumentException("Player managers array must have length of 2 in first dimension");
        return managers[player.MatchTeamID][player.MatchPlayerID];
    }
}
