/*
 * Keeps the current match and a table of player views, indexed by team and then by player.
 * SpawnTeam stores the match, and the two Get overloads read the table. The two jersey overrides
 * start as DontTouch, which is the enum's zero value.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.Services;
using Zendria.Core.Model;
using Zendria.Core.Simulation;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Visuals;

/// <summary>Owns the views of the players of both teams.</summary>
public sealed partial class PlayerWrangler : Component
{
    /// <summary>By team and player.</summary>
    public PlayerManager[][] teamMgrs { get; private set; } = [[], []];

    public MatchSnapshot? match { get; set; }

    /// <summary>By team.</summary>
    public ColorsOverride[] jerseyOverrides { get; } = new ColorsOverride[2];

    public void SpawnTeam(
        MatchSnapshot match, SceneObject objectContainer, SceneObject? nameContainer, bool doHome, bool doAway, Camera mainCamera, int textureQuality) =>
        this.match = match;

    /// <summary>
    /// Null gives null, but a player whose IDs lie outside the table throws.
    /// </summary>
    public PlayerManager? Get(PlayerInstance? player) => player == null ? null : Get(player.MatchTeamID, player.MatchPlayerID);

    /// <summary>
    /// Both rows start empty, so this throws an IndexOutOfRangeException until the team's row has
    /// been filled.
    /// </summary>
    public PlayerManager Get(int teamID, int playerID) => teamMgrs[teamID][playerID];

    public void OnGamePaused() { }

    public void OnGameResumed() { }

    public void OnTurnSubmitted() { }

    public void OnGamestateChanged(MatchState oldState, MatchState state) { }

    public void OnCameraChanged(DoZiriVadeded.CameraMode cameraMode) { }

    public void OnSideChanged(UserSide side) { }

    public void OnSettingsChanged(IReadOnlyList<SettingsManager.Preference> prefs) { }
}
