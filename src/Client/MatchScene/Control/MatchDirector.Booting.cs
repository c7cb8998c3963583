/*
 * Boots the scene of a match. StartBooting runs BootRoutine, which finds the stadium, silences the
 * sound, calls Init, waits for the painters and for the other side, and only then enables the
 * director and opens the curtain. Init takes the match from the launcher and builds field, tiles
 * and players from it, in an order in which each step relies on the ones before. Two flags tell
 * the rest of the director how far this has come: _initDone once everything is built, _active as
 * long as the user hasn't left.
 */
using System.Collections;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Control.Booting;
using Zendria.Client.MatchScene.Control.Pitchside;
using Zendria.Client.MatchScene.Control.Talk;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.Tutorial;
using Zendria.Engine.Audio;
using static Zendria.Client.MatchScene.Control.SceneNews;

namespace Zendria.Client.MatchScene.Control;

// From the launcher's match to the first picture: build, wait for the painters, then begin together with the other side.
public sealed partial class MatchDirector
{
    /// <summary>
    /// Made on first use, since the two shutters it takes are assigned by the layout and don't
    /// exist yet when the director is constructed.
    /// </summary>
    private KickOffSync KickOff => field ??= new(App.Clock, waitingText, btnWaitingLeave);

    /// <summary>
    /// For code that can't go on without a client. Where its absence is allowed, as on the way out,
    /// netClient is asked directly.
    /// </summary>
    private static GenericNetworkClient Client => netClient ?? throw new InvalidOperationException("There is no match client.");

    public void StartBooting() => StartRoutine(BootRoutine());

    private IEnumerator BootRoutine()
    {
        Log("Routine started...");
        Log("Getting stadium info...");
        // A scene without a stadium gets an empty info, so that the code after this needn't ask
        // for null.
        stadiumInfo = StadiumInfo.FindIn(Object.Scene) ?? Object.AddComponent<StadiumInfo>();
        Log("Setting up sound...");
        setupSound();
        Log($"Waiting for bootstrapper to be gameReady... ({GameBootstrapper.gameReady})");
        // Nothing has been built yet at this point. The user is told, with leaving the game as the
        // way on, and Init never runs.
        if (!GameBootstrapper.gameReady)
        {
            FailedLaunch.Tell(introCamera, OnLeaveGame);
            yield break;
        }
        if (ReplayMode) PrepareReplay();
        Log("Starting init()");
        Init();
        Log("MATCHID = " + Client.MatchID);
        Client.LogGetter = UIManager.GetLogMessages;
        Log("Setting up audience members...");
        audienceController.Prepare();
        Log("init() done");
        yield return null;
        yield return Painters.Wait(playerWrangler.teamMgrs);
        // The leave button can be pressed during this wait. Depart then clears _active, which is
        // why it is looked at right afterwards.
        yield return KickOff.Wait(Client);
        // He has left meanwhile, and the curtain closes on the way home.
        if (!_active) yield break;
        Analytics.Begin(Client);
        handleStateChange(MatchState.NotStarted, Client.State);
        Log("Routine done, enabling game manager.");
        // From now on the user answers.
        if (Client.SyncMode == GenericNetworkClient.AutosyncMode.AtStateEnd) Client.SyncMode = GenericNetworkClient.AutosyncMode.Manual;
        if (Client is VorizaNetworkClient online) online.IsShown = !StaticData.killingTime;
        // Only now, behind both waits, and before the curtain opens, so the first picture seen is
        // already kept up to date.
        Enabled = true;
        UIManager.Fader.Open();
        UIManager.Fader.loadingPanel.Hide();
    }

    private static void Log(string text) => EngineLog.Info("[BOOT] " + text);

    /// <summary>
    /// True from Init until Depart. LeaveWhenOver reads it, too: a match that could go on is kept
    /// only for a user who hasn't left.
    /// </summary>
    private bool _active;
    /// <summary>
    /// Set near the end of Init. Until then OnFrame does nothing, as it would meet a match only
    /// half built.
    /// </summary>
    private bool _initDone;

    /// <summary>Builds everything that depends on the match.</summary>
    public void Init()
    {
        // A second run would subscribe the listeners again and spawn the teams twice.
        if (_initDone)
        {
            EngineLog.Error("init() called twice?");
            return;
        }
        // Has to come first: it sets the client, the match, its rules and the user's side, all of
        // which the steps below read. The field follows, because it makes the grid from those
        // rules.
        TakeMatch();
        ApplyFieldParameters();
        BuildTiles();
        InstantiatePlayers();
        actionPaths.Initialize();
        UpdateViewFromMatch(false);
        viewScroller.selectionListener = this;
        reloadPrefs();
        _active = true;
        Log("Init done");
        TurnForAwayUser();
        UpdateSides();
        PaintCrests();
        EmoteSender.Count(runtimeStickers, Client);
        emoteSender.Init();
        Tell(gameInit);
        _initDone = true;
        // The client may have moved on from NotStarted before the scene was ready to listen. The
        // change is then made up for here, after gameInit and with everything built.
        if (Client.State != MatchState.NotStarted) handleStateChange(MatchState.NotStarted, Client.State);
        if (GameBootstrapper.tutorial) tutRunner?.Play(GameplayTutorials.MainTutorial(this));
    }

    /// <summary>
    /// Index 0 is the home side and 1 the away side in all the arrays here. The kits are settled
    /// first, because the keepers' kits and the team colours are derived from them, and the names
    /// are written in those colours.
    /// </summary>
    private void TakeMatch()
    {
        netClient = GameBootstrapper.netClient;
        s_match = Client.CurrentMatch;
        s_rules = match.Rules;
        MySide = GameBootstrapper.initSide;
        Log("mySide = " + MySide);
        var (home, away) = KitClash.Resolve(homeTeam, awayTeam, MySide);
        (playerWrangler.jerseyOverrides[0], playerWrangler.jerseyOverrides[1]) = (home, away);
        // A keeper's kit is chosen with both outfield kits known, his own side's first and then
        // the other's. The next line therefore swaps the pairs.
        playerWrangler.keeperOverrides[0] = KitClash.ResolveKeeper(homeTeam, home, awayTeam, away);
        playerWrangler.keeperOverrides[1] = KitClash.ResolveKeeper(awayTeam, away, homeTeam, home);
        teamColors = [TeamColors.Of(homeTeam, home), TeamColors.Of(awayTeam, away)];
        DyePossession();
        txtHomeGoal.Write(homeTeam.Name, homePrimaryColor);
        txtAwayGoal.Write(awayTeam.Name, awayPrimaryColor);
    }

    private void BuildTiles()
    {
        // Subscribed before the tiles are made, so that no change of selection or hover is missed.
        playerSelectionChanged += tileManager.OnPlayerSelectionChange;
        playerHoverChanged += tileManager.OnPlayerHoverChange;
        tileManager.Instantiate(rules, tileObjectTemplate, objTilesContainer, out var built);
        (tiles, tileManager.mySide, tileManager.myMatch) = (built, MyTeamID, match);
    }

    /// <summary>
    /// The player wrangler is subscribed before the teams are spawned; the ball follows last, so it
    /// hears of a new state after the players.
    /// </summary>
    private void InstantiatePlayers()
    {
        gamePaused += playerWrangler.OnGamePaused;
        gameResumed += playerWrangler.OnGameResumed;
        turnSubmitted += playerWrangler.OnTurnSubmitted;
        gamestateChanged += playerWrangler.OnGamestateChanged;
        cameraChanged += playerWrangler.OnCameraChanged;
        sideChanged += playerWrangler.OnSideChanged;
        settingsChanged += playerWrangler.OnSettingsChanged;
        playerWrangler.SpawnTeam(match, objPlayersContainer, playerNamesContainer, true, true, mainCamera, 1);
        Player.PrepareTeams(rules.PlayerCount);
        // The events only tell later changes, so the present side and camera are passed on by hand
        // once.
        playerWrangler.OnSideChanged(MySide);
        playerWrangler.OnCameraChanged(CameraMode.Black);
        gamestateChanged += ball.OnGamestateChanged;
    }

    /// <summary>
    /// Shows the pitch from the other end to a user who plays away, if he wants that. Only the view
    /// turns; the match's own coordinates stay as they are.
    /// </summary>
    private void TurnForAwayUser()
    {
        flippedSides = GamePrefs.autoSwitchSides && IsAway;
        if (!flippedSides) return;
        (semaphores[0].MySide, semaphores[1].MySide) = (UserSide.Away, UserSide.Home);
        cameraController.cameraAngle += 180;
        // Both angles are turned by the same amount. With only one of them raised they would lie
        // half a turn apart, and the camera would have that way to go.
        cameraController.nextAngle += 180;
        // The intro shows them before the rig does.
        foreach (var name in new[] { txtHomeGoal, txtAwayGoal }) name.Transform.LocalRotation *= Angles.About(Vector3.UnitY, 180);
    }

    private PitchGrid _grid;

    public Vector3 fieldBoundA { get; private set; }

    public Vector3 fieldBoundB { get; private set; }

    /// <summary>
    /// The middle of the pitch is the origin. A field 20 wide and 30 long reaches from (-10, 0,
    /// -15) to (10, 0, 15).
    /// </summary>
    public void ApplyFieldParameters()
    {
        _grid = new PitchGrid(rules);
        var (halfWidth, halfLength) = (rules.FieldWidth / 2, rules.FieldLength / 2);
        fieldBoundA = new Vector3(-halfWidth, 0, -halfLength);
        fieldBoundB = new Vector3(halfWidth, 0, halfLength);
        cameraController.SetBounds(fieldBoundA, fieldBoundB);
    }

    /// <summary>To be called after the user has changed preferences.</summary>
    public void reloadPrefs()
    {
        UpdatePowersave();
        UpdateOrientation();
        audienceController.UpdateDensity();
        foreach (var view in Views) view.UpdateFromPrefs();
        // Switched off, the labels vanish under any camera. Switched on, they return at once only
        // if the main camera runs; otherwise DressFor brings them back with it.
        if (!GamePrefs.playerLabels) playerNamesContainer.SetActive(false);
        else if (mainCamera.IsRunning) playerNamesContainer.SetActive(true);
    }

    /// <summary>Silent until the curtain opens: that raises the volume.</summary>
    public void setupSound()
    {
        ball.groundSounds = stadiumInfo.groundBallBounce;
        GamePrefs.UpdateAudioMixer();
        App.Audio.SetLevel("MasterVolume", AudioMixer.Silence);
    }
}
