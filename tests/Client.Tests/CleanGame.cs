using Zendria.Client.Backend.Http;
using Zendria.Client.FrontEnd.Chat;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Standings;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control.Ending;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Client.Metagame;
using Zendria.Client.Services;
using Zendria.Client.Services.Analytics;
using Zendria.Client.Ui;
using Zendria.Core.Customization;
using Zendria.Engine.Hosting;
using Zendria.Engine.Storage;

namespace Zendria.Client.Tests;

/// <summary>
/// A game without a window. Everything that belongs to the whole process is at its end as a fresh start finds it: each
/// test that lets the game run does it in here, and puts nothing back itself.
/// </summary>
internal sealed class CleanGame(int width = 540, int height = 960) : HeadlessHost(width, height)
{
    public override void Dispose()
    {
        // It may have been left in the middle of a match.
        GameBootstrapper.notifyQuit(true, null);
        ForgetPreferences();
        StaticData.masterClient = null;
        base.Dispose();

        // What ends may still have touched any of these.
        ForgetMatches();
        ForgetSession();
        SettingsManager.Instance = null;
        SettingsManager.Host = null;
        Qovlytics.Instance = null;
        CustomizationManager.Register(null);
        TextAssets.Source = null;
        CoreClock.Provider = TimeProvider.System;
    }

    // Matches keep copies of them.
    private static void ForgetPreferences()
    {
        SettingsManager.Instance = new(new PrefStore(), "");
        GamePrefs.ReadSettings();
    }

    private static void ForgetMatches()
    {
        GameBootstrapper.launchMode = default;
        GameBootstrapper.replay = null;
        GameBootstrapper.leagueID = "";
        (GameBootstrapper.lastHomeScore, GameBootstrapper.lastAwayScore, GameBootstrapper.lastInterrupted) = (0, 0, false);
        (StaticData.launchRules, StaticData.launchRulesFilename) = (null, "");
        (MatchExit.HasFrontEnd, GroundTileData.rainbow) = (false, false);
        (StaticData.launchTeamAway, StaticData.launchTeamAwayFormation) = (null, null);
    }

    private static void ForgetSession()
    {
        NetWrapper.killAllEngineRequests();
        (NetWrapper.killingTime, NetWrapper.MASTER_TX, NetWrapper.MASTER_RX) = (false, true, true);
        IUserSession.Current = null;
        (StaticData.selectedServer, StaticData.autologinOverride) = (null, false);
        (StaticData.registeredUsername, StaticData.registeredPassword) = ("", "");
        (StaticData.killingTime, StaticData.introMode) = (false, false);
        (FaderPanelController.OpeningPicture, ConversationController.myPeer) = (null, null);
        (PlayPanel.arenaUnlock, PlayPanel.lastUnlockedArena, PlayPanel.canStartArena) = (-1, -1, false);
        (GroupScoreItem.HighlightedID, GroupScoreItem.PromotionStart, GroupScoreItem.RelegationStart) = ("", -1, -1);
    }
}
