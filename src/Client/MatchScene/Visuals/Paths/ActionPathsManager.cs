/*
 * Keeps one OrderMarkers for each player of both teams and decides when they show. Initialize
 * subscribes to the match director's events, makes the markers and enables the component. After
 * that a camera or state change redraws or hides all of them through Show, while a changed order
 * redraws just that player's. The per-frame highlight goes through the same _markers and tints
 * what has been drawn here.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Visuals.Paths;

/// <summary>
/// Draws the planned orders on the pitch while a turn is planned: a ribbon for each run, an arrow for each kick.
/// It sleeps until it is initialized.
/// </summary>
public sealed partial class ActionPathsManager : Component
{
    // By team and player.
    private OrderMarkers[][] _markers = [[], []];
    private bool _initialized;

    /// <summary>Lies at the world's origin, like <see cref="kickArrowDotsContainer"/>.</summary>
    public SceneObject? objPathMarkersContainer { get; set; }

    public SceneObject? kickArrowDotsContainer { get; set; }

    public void Initialize()
    {
        // A second pass would subscribe the handlers twice and add a second set of markers to the
        // containers.
        if (_initialized) return;
        if (MatchDirector.Instance is { } scene)
        {
            scene.cameraChanged += CameraChange;
            scene.gamestateChanged += StateChange;
            scene.playerActionUpdated += OnPlayerActionUpdated;
        }
        else
        {
            EngineLog.Error("GameManager is null!");
        }
        _markers = [CreateMarkers(0), CreateMarkers(1)];
        (_initialized, Enabled) = (true, true);
    }

    public void UpdateActionFor(PlayerInstance? player)
    {
        UpdateMovementPathFor(player);
        UpdateKickArrowFor(player);
    }

    public void UpdateMovementPathFor(PlayerInstance? player)
    {
        if (player != null) MarkersOf(player)?.ShowRun(player);
    }

    public void UpdateKickArrowFor(PlayerInstance? player)
    {
        if (player != null) MarkersOf(player)?.ShowKick(player);
    }

    public void UpdateAllIndicators()
    {
        foreach (var team in MatchDirector.Current.playerWrangler.teamMgrs)
        foreach (var view in team)
            UpdateActionFor(view.PlayerInstance);
    }

    public void HideAllIndicators()
    {
        foreach (var team in _markers)
        foreach (var markers in team)
            markers.Hide();
    }

    public void CameraChange(MatchDirector.CameraMode mode) => Show(mode, MatchDirector.State);

    /// <summary>
    /// Without a director the camera counts as Black, which Show takes as not planning, so the
    /// markers are hidden.
    /// </summary>
    public void StateChange(MatchState oldState, MatchState state) =>
        Show(MatchDirector.Instance?.cameraMode ?? MatchDirector.CameraMode.Black, state);

    public void OnPlayerActionUpdated(PlayerManager? view) => UpdateActionFor(view?.PlayerInstance);

    protected override void OnDestroyed()
    {
        if (MatchDirector.Instance is not { } scene) return;
        scene.cameraChanged -= CameraChange;
        scene.gamestateChanged -= StateChange;
        scene.playerActionUpdated -= OnPlayerActionUpdated;
    }

    private void Show(MatchDirector.CameraMode camera, MatchState state)
    {
        // The "or" joins the two camera modes inside the pattern, so both of them need
        // TurnStaging.
        var isPlanned = state == MatchState.TurnStaging
            && camera is MatchDirector.CameraMode.Main or MatchDirector.CameraMode.Penalty;
        if (isPlanned) UpdateAllIndicators();
        else HideAllIndicators();
    }

    /// <summary>
    /// The team must be 0 or 1, but an unknown player number gives null, as does any number before
    /// Initialize, so updates then do nothing.
    /// </summary>
    private OrderMarkers? MarkersOf(PlayerInstance player) =>
        _markers[player.MatchTeamID].ElementAtOrDefault(player.MatchPlayerID);

    /// <summary>
    /// Makes a team's markers in the order of their player numbers, which MarkersOf relies on as
    /// the index. The green falls evenly: of 5 players, number 2 gets 2/4 = 0.5 of the way from 0.9
    /// to 0.5, so 0.7.
    /// </summary>
    private OrderMarkers[] CreateMarkers(int team)
    {
        var (lines, dots) = (objPathMarkersContainer ?? Object, kickArrowDotsContainer ?? Object);
        var count = MatchDirector.rules.PlayerCount;
        return [.. Enumerable.Range(0, count).Select(i => new OrderMarkers(lines, dots, new MatchCode(team, i), ColorOf(team, i, count)))];
    }

    // The first player's is the brightest.
    private static Color ColorOf(int team, int player, int count) =>
        team == 1 && MatchDirector.SpectatorMode
            ? new Color(0, 0, 0.9f)
            : Color.Lerp(new Color(0, 0.9f, 0), new Color(0, 0.5f, 0), count > 1 ? player / (count - 1f) : 0);
}
