/*
 * Hosts the game without a window and, on Dispose, sets the static state of the client and engine
 * back to its starting values. Dispose first ends a running match and the host, and then resets
 * the statics, because what is shutting down may still write to them. Public state is assigned
 * directly in the Forget methods; what has no accessible setter goes through Put by reflection. A
 * new static that a test can change needs a line in one of these methods, or it leaks into the
 * next test.
 */
using System.Reflection;
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;
using Zendria.Client.FrontEnd.Boot;
using Zendria.Client.FrontEnd.Chat;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Standings;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Ending;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Client.Metagame;
using Zendria.Client.Services;
using Zendria.Client.Services.Analytics;
using Zendria.Client.Ui;
using Zendria.Core.Customization;
using Zendria.Core.Simulation;
using Zendria.Engine.Hosting;
using Zendria.Engine.Storage;

namespace Zendria.Support;

/// <summary>
/// A game without a window. Everything that belongs to the whole process is at its end as a fresh start finds it: each
/// test that lets the game run does it in here, and puts nothing back itself. Only what no test can tell stays: the log's
/// files, painted pictures, and counters that give each request its number.
/// </summary>
public sealed class CleanGame(int width = 540, int height = 960, string? folder = null) : HeadlessHost(width, height, folder)
{
    public override void Dispose()
    {
        // It may have been left in the middle of a match.
        GameBootstrapper.notifyQuit(true, null);
        // Leaves a new SettingsManager in Instance, which is why Instance is set to null again
        // further down.
        ForgetPreferences();
        StaticData.masterClient = null;
        base.Dispose();

        // What ends may still have touched any of these.
        ForgetMatches();
        // Runs after base.Dispose, so that requests and events left over from the shutdown are
        // cleared as well.
        ForgetSession();
        ForgetGuarded();
        SettingsManager.Instance = null;
        SettingsManager.Host = null;
        Qovlytics.Instance = null;
        CustomizationManager.Register(null);
        TextAssets.Source = null;
        CoreClock.Provider = TimeProvider.System;
        // The log goes back to the console last, so the steps before it still write to the test's
        // sink.
        Log.Sink = new ConsoleLogSink();
    }

    // Matches keep copies of them.
    private static void ForgetPreferences()
    {
        // The manager over a new store has to be in place before ReadSettings, so that the static
        // preferences are read from it and not from what the test has saved.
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
        (MatchDirector.timescale, MatchDirector.postGoal) = (1, false);
    }

    private static void ForgetSession()
    {
        // Requests are killed before the flags are set, so that the values below are the ones that
        // remain. The queue of client events is then emptied one by one, or the next test would
        // receive them.
        NetWrapper.killAllEngineRequests();
        (NetWrapper.killingTime, NetWrapper.MASTER_TX, NetWrapper.MASTER_RX) = (false, true, true);
        while (StaticData.HasMasterClientEvents) StaticData.PollMasterClientEvent();
        IUserSession.Current = null;
        (NamedServer.Address, StaticData.selectedServer, StaticData.autologinOverride) = (null, null, false);
        (StaticData.registeredUsername, StaticData.registeredPassword) = ("", "");
        (StaticData.killingTime, StaticData.introMode) = (false, false);
        (FaderPanelController.OpeningPicture, ConversationController.myPeer) = (null, null);
        (PlayPanel.arenaUnlock, PlayPanel.lastUnlockedArena, PlayPanel.canStartArena) = (-1, -1, false);
        (GroupScoreItem.HighlightedID, GroupScoreItem.PromotionStart, GroupScoreItem.RelegationStart) = ("", -1, -1);
    }

    // What only the game itself may set.
    private static void ForgetGuarded()
    {
        // Members that can be seen from here are named with nameof, so a renaming shows when
        // compiling. The names in plain strings must be kept in step by hand; a wrong one throws
        // in Put.
        Put(typeof(NetWrapper), nameof(NetWrapper.Transport), null);
        Put(typeof(LoadingPanel), "s_coldBoot", true);
        Put(typeof(GameBootstrapper), nameof(GameBootstrapper.tutorial), false);
        Put(typeof(UIManager), nameof(UIManager.canvasScale), 1f);
        Put(typeof(MainThread), "s_id", null);
        Put(typeof(GameRules), "s_processDefault", null);
        Put(typeof(GameRules), "OwnDefault", null);
        Put(typeof(MatchDirector), nameof(MatchDirector.netClient), null);
        Put(typeof(MatchDirector), "s_match", null);
        Put(typeof(MatchDirector), "s_rules", null);
        Put(typeof(MatchDirector), "s_mySide", UserSide.Uninitialized);
        Put(typeof(NotificationManager), "forbidForgotPackNotifications", false);
        // The list needs a new, empty object and not null. Its type is looked up by name in the
        // client's assembly, and the argument true makes a missing type throw at once.
        Put(typeof(NotificationManager), "s_reminders", Activator.CreateInstance(typeof(NotificationManager).Assembly.GetType("Zendria.Client.Ui.ReminderList", true)!));
        // The flags and texts of the signed-in account are properties or fields alike to Put, so
        // each group shares one loop and one value.
        foreach (var flag in (string[])[nameof(StaticData.SocialActive), nameof(StaticData.SocialAuthenticated), nameof(StaticData.SocialAuthFailed)])
            Put(typeof(StaticData), flag, false);
        foreach (var text in (string[])[nameof(StaticData.Username), nameof(StaticData.EMail), nameof(StaticData.AvatarURL), nameof(StaticData.AuthAccessToken)])
            Put(typeof(StaticData), text, "");
    }

    /// <summary>
    /// Sets a static member whatever its visibility, looking for a property first and then for a
    /// field. The owner must be the type that declares it, since inherited statics aren't searched.
    /// A name that is neither throws MissingFieldException, so a reset can't silently stop working.
    /// </summary>
    private static void Put(Type owner, string name, object? value)
    {
        const BindingFlags any = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        if (owner.GetProperty(name, any) is { } property) property.SetValue(null, value);
        else (owner.GetField(name, any) ?? throw new MissingFieldException(owner.Name, name)).SetValue(null, value);
    }
}
