/*
 * Keeps a small match scene with the own team in step with the formation being edited. OpenPitch
 * creates it once and later just switches it on again; SpawnPitch needs it and wires selection,
 * tiles and scroller together. After that RefreshPitch compares what is shown with the team and
 * reloads the players when they differ. ClosePitch hides the scene without destroying it, so the
 * spawned players are still there at the next opening.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.FrontEnd.Lineup;

// The pitch and the players on it. They stay while the editor is closed.
public sealed partial class TeamEditPanel
{
    private LineupPitch? _pitch;
    private bool _playersSpawned;
    private LineupMarker? _marker;
    private LineupActing? _acting;
    private string _lastCustomization = "";

    public CameraRig camController => Pitch.Rig;

    public Camera sceneCamera => Pitch.Camera;

    public PlayerWrangler playerWrangler => Pitch.Wrangler;

    public PlayerSelectionManager playerSelection => Pitch.Selection;

    public TileManager tileManager => Pitch.TileManager;

    private LineupPitch Pitch => Need(_pitch);

    /// <summary>
    /// Index 0 is the home side, the one side that SpawnPitch spawns.
    /// </summary>
    private PlayerManager[] Views => playerWrangler.teamMgrs[0];

    /// <summary>Shows a change of a player on the pitch; somebody from the bench has nothing to show there.</summary>
    public void UpdatePlayer(TeamPlayer player, bool texture, bool model)
    {
        foreach (var view in Views.Where(view => view.BasePlayer == player))
        {
            if (model) view.Reload();
            // A reload is taken to cover the texture too, so the two are not done one after the
            // other.
            if (texture && !model) view.custController?.UpdateTexture();
            view.nameController?.Player = view;
        }
    }

    private void SpawnPitch()
    {
        var rules = Need(myRules);
        var pitch = Pitch;
        (View.Scroller.camController, pitch.TileManager.viewScroller) = (pitch.Rig, View.Scroller);
        // Subscribed before OnSelect, so the tiles hear of a new selection before the card and the
        // marker do.
        pitch.Selection.selectionChanged += pitch.TileManager.OnPlayerSelectionChange;
        pitch.Selection.selectionChanged += OnSelect;
        pitch.Selection.hoverChanged += ShowReach;
        var match = NewSnapshot();
        pitch.Wrangler.SpawnTeam(match, pitch.Players, View.Names, doHome: true, doAway: false, pitch.Camera, textureQuality: 1);
        pitch.Wrangler.OnGamestateChanged(MatchState.Intro, MatchState.TurnStaging);
        pitch.Wrangler.OnCameraChanged(MatchDirector.CameraMode.Main);
        pitch.Wrangler.OnSideChanged(UserSide.Home);
        // Has to follow SpawnTeam, like the reads of Views below: the managers handed on are those
        // of the spawned team.
        pitch.Selection.managers = pitch.Wrangler.teamMgrs;
        // Remembered now, so that the first RefreshPitch doesn't paint the same kit again.
        _lastCustomization = ReadKit();
        _marker = LineupMarker.Build(pitch.Players);
        _acting = pitch.Root.AddComponent<LineupActing>(acting => (acting.Players, acting.Rig) = (Views, pitch.Rig));
        pitch.TileManager.Instantiate(rules, TilesLayout.Tile, pitch.Tiles, out _);
        (pitch.TileManager.mySide, pitch.TileManager.myMatch) = (0, match);
        _playersSpawned = true;
    }

    /// <summary>
    /// The kit and the team are checked apart: a new kit just repaints the shirts, while a changed
    /// team, spot or position needs a new snapshot and a reload. The formation's players are first
    /// looked up again by spot.ID, because the snapshot is built from the formation.
    /// </summary>
    private void RefreshPitch()
    {
        if (ReadKit() is var kit && kit != _lastCustomization)
        {
            _lastCustomization = kit;
            foreach (var view in Views) view.custController?.UpdateTexture();
        }
        if (IsCurrent()) return;
        EngineLog.Info("Updating team reference...");
        // The session may have read the team anew: then the formation still holds the players of old.
        for (var slot = 0; Need(myFormation).GetPlayerPosition(slot) is { } spot; slot++) spot.Player = Need(myTeam).GetPlayer(spot.ID);
        // Wrangler and tiles must share one snapshot, and it has to be in place before the views
        // recheck their positions.
        playerWrangler.match = tileManager.myMatch = NewSnapshot();
        foreach (var view in Views)
        {
            view.RecheckPosition();
            view.Reload();
            view.nameController?.Player = view;
        }
    }

    /// <summary>The players on the pitch are the formation's, and those are the team's.</summary>
    private bool IsCurrent() => playerWrangler.match?.HomeTeam == myTeam && Views.All(view =>
        view.PlayerInstance is { } player && myFormation?.GetPlayerPosition(view.MatchPlayerID) is { } spot
        && spot.Player == player.BasePlayer && myTeam?.GetPlayer(spot.ID) == spot.Player
        && player.Position == new FPoint(spot.X, spot.Y + Need(myRules).HalfLength));

    private MatchSnapshot NewSnapshot()
    {
        // The own team fills both sides, but the away side is not spawned.
        var match = new MatchSnapshot(Need(myRules), myTeam, myFormation, myTeam, myFormation);
        match.ResetToFormations();
        return match;
    }

    /// <summary>
    /// As text, two kits can be compared without knowing what is in them.
    /// </summary>
    private string ReadKit() => myTeam?.Customization?.serializeToJSON().ToString() ?? "";

    private void OpenPitch()
    {
        _pitch ??= new LineupPitch(Object.Scene, Need(myRules), View.Pitch);
        Pitch.Root.SetActive(true);
        sceneCamera.Enabled = true;
    }

    private void ClosePitch()
    {
        // Closing before the first opening has nothing to hide.
        if (_pitch is null) return;
        sceneCamera.Enabled = false;
        Pitch.Root.SetActive(false);
    }

    private void LookAtOwnHalf()
    {
        var rules = Need(myRules);
        var (halfWidth, halfLength) = (rules.FieldWidth / 2, rules.FieldLength / 2);
        // The world's origin is the middle of the field, and the own half lies at negative z. With
        // a length of 20 the bounds run from z -10 to 0, and the target below is row 15, the
        // middle of rows 10 to 20.
        camController.SetBounds(new Vector3(-halfWidth, 0, -halfLength), new Vector3(halfWidth, 0, 0));
        // From near, or turned round, it could be a piece of grass without a player.
        camController.distance = camController.distanceMax;
        Pitch.Lens.Face();
        camController.resetInterruption();
        camController.MoveToTarget(tileManager.FieldToWorldCoords(0.5f * rules.FieldWidth, 0.75f * rules.FieldLength), 0.0001f);
    }
}
