/*
 * Takes a launched match from the launcher's static fields to a running scene. BootRoutine is a
 * coroutine: it builds through Init, waits for the kits, and BeginTogether then submits syncs
 * until the match has got past PreIntroSync; only after that is the component enabled and the
 * fader opened. Within Init, TakeMatch has to come first, because the field, tiles and players are
 * built from the client, match, rules and side it stores. The waiting sign and the leave button
 * are driven by the time since BeginTogether started.
 */
using System.Collections;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.Tutorial;

namespace Zendria.Client.MatchScene.Control;

// From the launcher's match to the first picture: build, wait for the painters, then begin together with the other side.
public sealed partial class DoZiriVadeded
{
    /// <summary>
    /// Both limits are in seconds and must be exceeded, not just reached. The log texts in
    /// ShowWaiting spell the numbers out, so change them together.
    /// </summary>
    private const float WaitingSignAfter = 1;
    private const float LeaveButtonAfter = 10;

    /// <summary>
    /// Throws while netClient is null. TakeMatch sets it during Init, so boot steps that run
    /// earlier must not rely on it.
    /// </summary>
    private static GenericNetworkClient Client => netClient ?? throw new InvalidOperationException("There is no match client.");

    public void StartBooting() => StartRoutine(BootRoutine());

    private IEnumerator BootRoutine()
    {
        Log("Routine started...");
        FindStadium();
        Log("Setting up sound...");
        setupSound();
        // Leaves before Init, so nothing on this path touches the match or enables the component.
        if (!GameBootstrapper.gameReady)
        {
            ReportFailedLaunch();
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
        yield return WaitForPainters();
        yield return BeginTogether();
        Log("Routine done, enabling game manager.");
        _active = true;
        Enabled = true;
        UIManager.Fader.Open();
        UIManager.Fader.loadingPanel.Hide();
    }

    /// <summary>
    /// Confirming the message runs ConnectionLostHandler, which leaves the game.
    /// </summary>
    private void ReportFailedLaunch()
    {
        EngineLog.Error("[BOOT] The match couldn't be launched.");
        // Something to see behind the message.
        introCamera.Object.SetActive(true);
        introCamera.Object.GetComponent<Cameras.IntroCameraGenericController>()?.ResetToStart();
        UIManager.Fader.Open();
        UIManager.DialogMgr.ShowMessageBox(
            LocMan.Get("GENUI_COULDNT_JOIN_MATCH"), LocMan.Get("DLG_OK"), ConnectionLostHandler);
    }

    private IEnumerator BeginTogether()
    {
        if (State < MatchState.PreIntroSync)
        {
            // A sync already given for this state isn't repeated; the loop below submits again as
            // soon as the client accepts it.
            if (Client.SyncedThisState) Log("We haven't synced to at least PreIntroSync, but a sync is pending, doing nothing");
            else Submit("We haven't synced to at least PreIntroSync, sending sync");
        }
        // One starting time serves both waits. After 6 seconds here and 5 in WaitForIntro the
        // total is 11, so the leave button appears although neither wait alone took 10.
        var start = App.Clock.RealTime;
        while (State < MatchState.PreIntroSync)
        {
            if (Client.CanStillSubmit) Client.Submit();
            // The client is updated by hand once per frame here, so that its state can move on
            // while the routine waits.
            Client.Update();
            ShowWaiting(App.Clock.RealTime - start);
            yield return null;
        }
        // Someone who joins a match already past PreIntroSync skips the intro sync and goes
        // straight in.
        if (Client.State > MatchState.PreIntroSync) Log("Match is already in progress, opening fader");
        else yield return WaitForIntro(start);
        waitingText.Hide();
        btnWaitingLeave.Hide();
        _matchStartTime = App.Clock.RealTime;
        PushMatchStartAnalytics();
        PushBotAnalytics();
        // Reports a single step from NotStarted to the state reached by now, so a late join passes
        // through the same handler as a fresh start.
        handleStateChange(MatchState.NotStarted, Client.State);
    }

    private IEnumerator WaitForIntro(float start)
    {
        Submit("PreIntroSync state reached, sending sync to start the intro");
        // When the launcher holds a second client, it is put into AIMode before its submit.
        if (GameBootstrapper.otherClient is { } other)
        {
            Log("Waking AI client...");
            other.SyncMode = GenericNetworkClient.AutosyncMode.AIMode;
            other.Submit();
            Log("Other client submitted.");
        }
        Log("Waiting for intro state...");
        while (State < MatchState.Intro)
        {
            if (Client.CanStillSubmit) Submit("Sending intro sync...");
            ShowWaiting(App.Clock.RealTime - start);
            yield return null;
        }
        Log("Intro state reached");
    }

    /// <summary>
    /// The reason is logged even when the client can't take a submission, so the log line alone
    /// doesn't prove that one was sent.
    /// </summary>
    private static void Submit(string reason)
    {
        Log(reason);
        if (Client.CanStillSubmit) Client.Submit();
    }

    /// <summary>
    /// Called every frame with the seconds waited; the IsOpen checks keep each sign from being
    /// shown again. At 0.5 seconds nothing appears, at 3 the waiting sign, at 12 the leave button
    /// as well.
    /// </summary>
    private void ShowWaiting(float seconds)
    {
        if (seconds > WaitingSignAfter && !waitingText.IsOpen)
        {
            waitingText.Show();
            UIManager.Fader.loadingPanel.Hide();
            Log("Waiting PreIntro for more than a second, showing waiting sign");
        }
        if (seconds <= LeaveButtonAfter || btnWaitingLeave.IsOpen) return;
        btnWaitingLeave.Show();
        Log("Waiting PreIntro for more than 10 seconds, showing leave button");
    }

    private static void Log(string text) => EngineLog.Info("[BOOT] " + text);

    private bool _active;
    private bool _initDone;

    /// <summary>Builds everything that depends on the match.</summary>
    public void Init()
    {
        // A second run would subscribe the tile and player handlers again and add the cameras
        // twice.
        if (_initDone)
        {
            EngineLog.Error("init() called twice?");
            return;
        }
        TakeMatch();
        ApplyFieldParameters();
        BuildTiles();
        InstantiatePlayers();
        actionPaths.Initialize();
        UpdateViewFromMatch(false);
        viewScroller.selectionListener = this;
        // SwitchToCamera ignores a camera that isn't in this list, so it must be filled before the
        // first switch.
        _cameras.AddRange([mainCamera, introCamera, replayCamera, endCamera, penaltyCamera]);
        reloadPrefs();
        _active = true;
        // Comes before PaintCrests, which chooses each board's crest by the side that may be
        // swapped here.
        TurnForAwayUser();
        UpdateSides();
        PaintCrests();
        PrepareStickers();
        emoteSender.Init();
        Tell(gameInit);
        _initDone = true;
        if (Client.State != MatchState.NotStarted) handleStateChange(MatchState.NotStarted, Client.State);
        if (GameBootstrapper.tutorial) tutRunner?.Play(GameplayTutorials.MainTutorial(this));
    }

    private void TakeMatch()
    {
        netClient = GameBootstrapper.netClient;
        s_match = Client.CurrentMatch;
        s_rules = match.Rules;
        MySide = GameBootstrapper.initSide;
        Log("mySide = " + MySide);
        // The same result sets the shirts and the team colours, so that both agree when a clash
        // forces one side into black or white. MySide must be known by now.
        var (home, away) = KitClash.Resolve(homeTeam, awayTeam, MySide);
        (playerWrangler.jerseyOverrides[0], playerWrangler.jerseyOverrides[1]) = (home, away);
        teamColors = [ColorsOf(homeTeam, home), ColorsOf(awayTeam, away)];
        DyePossesion();
        Write(txtHomeGoal, homeTeam, homePrimaryColor);
        Write(txtAwayGoal, awayTeam, awayPrimaryColor);
    }

    private static void Write(GroundText text, UserTeam team, Color color)
    {
        text.SetText(team.Name);
        text.Color = color;
    }

    /// <summary>
    /// A forced kit replaces all three colours: ForceBlack gives black, black and a white contrast,
    /// whatever the team has chosen.
    /// </summary>
    private static TeamColors ColorsOf(UserTeam team, PlayerWrangler.ColorsOverride replacement)
    {
        Util.computeTeamColors(team.Customization, KitClash.ShirtSet, out var primary, out var secondary, out var contrast);
        return replacement switch
        {
            PlayerWrangler.ColorsOverride.ForceBlack => new(Color.Black, Color.Black, Color.White),
            PlayerWrangler.ColorsOverride.ForceWhite => new(Color.White, Color.White, Color.Black),
            _ => new(primary, secondary, contrast),
        };
    }

    private void BuildTiles()
    {
        playerSelectionChanged += tileManager.OnPlayerSelectionChange;
        playerHoverChanged += tileManager.OnPlayerHoverChange;
        tileManager.Instantiate(rules, tileObjectTemplate, objTilesContainer, out var built);
        (tiles, tileManager.mySide, tileManager.myMatch) = (built, MyTeamID, match);
    }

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
        for (var team = 0; team < 2; team++)
        {
            playerAngles[team] = new float[rules.PlayerCount];
            playerAnimationLines[team] = new PlayerAnimationTimeline[rules.PlayerCount];
        }
        ResetAngles();
        // MySide was set before the wrangler subscribed to sideChanged, so the side is handed to
        // it directly. Calling the handlers instead of raising the events leaves other listeners
        // alone.
        playerWrangler.OnSideChanged(MySide);
        playerWrangler.OnCameraChanged(CameraMode.Black);
        gamestateChanged += ball.OnGamestateChanged;
    }

    /// <summary>
    /// Applies only to an away user with the preference on. The boards swap sides and both camera
    /// angles get the same half turn; DirectionOf reads flippedSides later to place stickers on the
    /// matching side.
    /// </summary>
    private void TurnForAwayUser()
    {
        flippedSides = GamePrefs.autoSwitchSides && IsAway;
        if (!flippedSides) return;
        (semaphores[0].MySide, semaphores[1].MySide) = (UserSide.Away, UserSide.Home);
        cameraController.cameraAngle += 180;
        cameraController.nextAngle += 180;
    }

    private void PrepareStickers()
    {
        // Without a master client every sticker gets -1, which the loop below turns into an
        // uncounted one.
        if (StaticData.masterClient == null)
        {
            Log("Playing offline, giving all the stickers");
            Client.SetStickerCounts(runtimeStickers.AllStickers.ToDictionary(static sticker => sticker.Tag, static _ => -1));
        }
        // A count of 3 makes the sticker countable with 3 left; -1 or anything lower makes it
        // uncounted and is stored as -1. Tags that aren't among the runtime stickers are skipped.
        foreach (var (tag, count) in Client.StickerCounts)
            if (runtimeStickers.Get(tag) is { } sticker) (sticker.Countable, sticker.Count) = (count >= 0, Math.Max(count, -1));
    }
}
