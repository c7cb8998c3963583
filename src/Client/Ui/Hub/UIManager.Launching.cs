using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Engine.Input;

namespace Zendria.Client.Ui;

// The way into a match: behind a white curtain, into the scene that looks like the match's stadium.
public sealed partial class UIManager
{
    /// <summary>Against the bot, on this machine.</summary>
    /// <param name="rules">For users without a session, as are the team and its formation.</param>
    /// <param name="team">The user's.</param>
    /// <param name="formation">The user's.</param>
    /// <param name="awayTeam">None for a team of the game's own.</param>
    /// <param name="awayFormation">None with no away team.</param>
    public bool StartPracticeMatch(
        GameRules? rules, UserTeam? team, TeamFormation? formation, UserTeam? awayTeam = null, TeamFormation? awayFormation = null)
    {
        (StaticData.launchTeamAway, StaticData.launchTeamAwayFormation) = (awayTeam, awayFormation);
        return LaunchLocally(GameBootstrapper.LaunchMode.LocalPractice, rules, (team, formation), (awayTeam, awayFormation));
    }

    /// <summary>Without a session, or a replay.</summary>
    public bool StartDebugMatch() => LaunchLocally(GameBootstrapper.LaunchMode.LocalDebug, null, default, default);

    private bool LaunchLocally(
        GameBootstrapper.LaunchMode mode, GameRules? rules, (UserTeam?, TeamFormation?) home, (UserTeam?, TeamFormation?) away)
    {
        (GameBootstrapper.launchMode, GameBootstrapper.leagueID, GameBootstrapper.initRules) = (mode, "", rules);
        (GameBootstrapper.homeTeam, GameBootstrapper.homeFormation) = home;
        (GameBootstrapper.awayTeam, GameBootstrapper.awayFormation) = away;
        _joiningMatch = true;
        CloseInWhite(FadeToGameplay);
        return true;
    }

    private void CloseInWhite(FaderPanelController.FaderCloseHandler then)
    {
        fader.SetCloseCallback(then, null);
        fader.SetColor(Color.White);
        fader.Close(showLoading: true);
    }

    private void FadeToGameplay(object? data)
    {
        // A friend's match can begin in the middle of anything.
        SaveEdits();
        if (IsOnline) GameBootstrapper.netClient ??= StaticData.masterClient?.CurrentMatchClient;
        // Whoever comes back into his match was led past the loading screen.
        StaticData.masterClient?.EventPollingEnabled = true;
        var look = HeldDigit() ?? ChooseLook();
        GameBootstrapper.gameReady = _joiningMatch = false;
        EngineLog.Info($"SWITCHING SCENES at {App.Clock.RealTime}");
        App.Scenes.Load(StaticData.GAMEPLAY_SCENE_ID + look);
    }

    private static bool IsOnline => GameBootstrapper.launchMode == GameBootstrapper.LaunchMode.InfrastructureNetwork;

    private static int ChooseLook()
    {
        if (IsOnline) return LookOf(GameBootstrapper.netClient?.CurrentMatch?.CurrentStadium);
        // The first match of all is on the village field, where everybody begins.
        return StaticData.introMode ? 0 : Random.Shared.Next(StadiumLook.All.Count);
    }

    private static int LookOf(Stadium? stadium)
    {
        if (stadium is null || !IsDesigned(stadium)) return 0;
        var tag = stadium.Customization?.getSlotData("stadium-base-type", "static")?.ChosenNodeTag;
        return Math.Max(0, StadiumLook.All.Index().FirstOrDefault(look => look.Item.Tag == tag).Index);
    }

    private static bool IsDesigned(Stadium stadium)
    {
        try
        {
            if (stadium.ParseCustomizations())
            {
                EngineLog.Info("Stadium customizations parsed.");
                return true;
            }
        }
        catch (Exception failure) when (failure is CustomizationManagerException or DeserializationException)
        {
            EngineLog.Exception(failure);
        }
        EngineLog.Error("Stadium customizations couldn't be parsed!");
        return false;
    }

    /// <summary>For developers: the keys 1 to 5 choose the stadium.</summary>
    private int? HeldDigit()
    {
        for (var i = 0; i < StadiumLook.All.Count; i++)
            if (App.Input.IsHeld(Key.Digit1 + i)) return i;
        return null;
    }
}
