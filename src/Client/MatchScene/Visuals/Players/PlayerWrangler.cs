using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals.Labels;

namespace Zendria.Client.MatchScene.Visuals.Players;

/// <summary>Makes the views of a match's players, finds them, and tells them what happens.</summary>
public sealed partial class PlayerWrangler : Component
{
    private bool _initialized;

    public PlayerSelectionManager? selectionManager { get; set; }

    /// <summary>By team and player.</summary>
    public PlayerManager[][] teamMgrs { get; private set; } = [[], []];

    /// <summary>The same in one row, home first. A place is empty until its player has a view.</summary>
    public PlayerManager?[] allMgrs { get; private set; } = [];

    public PlayerNameLabelController?[][] nameMgrs { get; private set; } = [[], []];

    public GameRules? rules { get; private set; }

    /// <summary>Where the views look their players up.</summary>
    public MatchSnapshot? match { get; set; }

    /// <summary>By team.</summary>
    public ColorsOverride[] jerseyOverrides { get; } = new ColorsOverride[2];

    /// <summary>Those of the goalkeepers, by team.</summary>
    public ColorsOverride[] keeperOverrides { get; } = new ColorsOverride[2];

    public PlayerManager Get(int teamID, int playerID) => teamMgrs[teamID][playerID];

    public PlayerManager Get(MatchCode matchCode) => Get(matchCode.T, matchCode.P);

    public PlayerManager? Get(PlayerInstance? player) => player == null ? null : Get(player.MatchTeamID, player.MatchPlayerID);

    public PlayerManager? Get(TeamPlayer player) => allMgrs.FirstOrDefault(view => view?.BasePlayer == player);

    public void OnGamePaused() { }

    public void OnGameResumed() { }

    public void OnSettingsChanged(IReadOnlyList<SettingsManager.Preference> prefs) { }

    public void OnGamestateChanged(MatchState oldState, MatchState state) => Tell(view => view.OnGamestateChanged(oldState, state));

    public void OnCameraChanged(MatchDirector.CameraMode cameraMode) => Tell(view => view.OnCameraChanged(cameraMode));

    public void OnSideChanged(UserSide side) => Tell(view => view.OnSideChanged(side));

    public void OnTurnSubmitted()
    {
        selectionManager?.SelectedPlayer = null;
        Tell(static view => view.OnTurnSubmitted());
    }

    protected override void OnCreated() => init();

    private void Tell(Action<PlayerManager> news)
    {
        foreach (var view in allMgrs)
        {
            if (view != null) news(view);
        }
    }
}
