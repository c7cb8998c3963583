/*
 * Builds the match scene once its layout stands. Init runs its steps in a fixed order: TakeMatch
 * fills the static client, snapshot, rules and side that the later steps read, then tiles and
 * players are built and hooked to the scene's events, and only then are listeners told through
 * gameInit. The last steps bring a scene that opens in a running match up to the client's state
 * and start the tutorial if one is wanted. Handlers are attached here but not removed here, so the
 * set-up must run once per scene.
 */
using Zendria.Client.Foundation;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Visuals;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.Services;
using Zendria.Core.Foundation;
using Zendria.Core.Model;
using Zendria.Core.Simulation;
using Zendria.Engine;
using Zendria.Engine.Graphics;

namespace Zendria.Client.MatchScene.Control;

public sealed partial class DoZiriVadeded
{
    private bool _active;
    private bool _initDone;

    /// <summary>Builds everything that depends on the match.</summary>
    public void Init()
    {
        // A second run would attach the same handlers again and add the five cameras twice.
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
        _cameras.AddRange([mainCamera, introCamera, replayCamera, endCamera, penaltyCamera]);
        reloadPrefs();
        _active = true;
        TurnForAwayUser();
        UpdateSides();
        PaintCrests();
        PrepareStickers();
        emoteSender.Init();
        Tell(gameInit);
        _initDone = true;
        // The client may already be past NotStarted when the scene opens. That is made up for as
        // one change, say from NotStarted straight to TurnStaging.
        if (Client.State != MatchState.NotStarted) handleStateChange(MatchState.NotStarted, Client.State);
        if (GameBootstrapper.tutorial) tutRunner?.StartMainTutorial(this);
    }

    /// <summary>
    /// The order matters: homeTeam and awayTeam read the snapshot, and the kits are resolved for
    /// MySide, so both are set before them.
    /// </summary>
    private void TakeMatch()
    {
        StaticData.netClient = netClient = GameBootstrapper.netClient;
        s_match = Client.CurrentMatch;
        s_rules = match.Rules;
        MySide = GameBootstrapper.initSide;
        Log("mySide = " + MySide);
        var (home, away) = KitClash.Resolve(homeTeam, awayTeam, MySide);
        (playerWrangler.jerseyOverrides[0], playerWrangler.jerseyOverrides[1]) = (home, away);
        teamColors = [ColorsOf(homeTeam, home), ColorsOf(awayTeam, away)];
        Write(txtHomeGoal, homeTeam, homePrimaryColor);
        Write(txtAwayGoal, awayTeam, awayPrimaryColor);
    }

    private static void Write(GroundText text, UserTeam team, Color color)
    {
        text.SetText(team.Name);
        text.Color = color;
    }

    /// <summary>
    /// A forced kit replaces all three colours, so ForceBlack gives black, black and a white
    /// contrast whatever the customization holds.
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
        // The side was set in TakeMatch, before OnSideChanged was attached above, so it is handed
        // over directly.
        playerWrangler.OnSideChanged(MySide);
        playerWrangler.OnCameraChanged(CameraMode.Black);
        gamestateChanged += ball.OnGamestateChanged;
    }

    /// <summary>
    /// The camera angles are added to, not set: a second call would turn the view back to where it
    /// began.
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
        if (StaticData.masterClient == null)
        {
            Log("Playing offline, giving all the stickers");
            Client.SetStickerCounts(runtimeStickers.AllStickers.ToDictionary(static sticker => sticker.Tag, static _ => -1));
        }
        // A count of 0 or more makes a sticker countable and is kept, so 3 stays 3; a negative
        // count turns counting off and is stored as -1. Tags that runtimeStickers does not know
        // are skipped.
        foreach (var (tag, count) in Client.StickerCounts)
            if (runtimeStickers.Get(tag) is { } sticker) (sticker.Countable, sticker.Count) = (count >= 0, Math.Max(count, -1));
    }
}
