using System.Collections;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Matches;

namespace Zendria.Client.FrontEnd.Matchmaking;

// From the moment in which the opponent is known to the match's scene.
public sealed partial class MatchmakingPanel
{
    /// <summary>Seconds until whoever waits for the match may go.</summary>
    private const float UsualStart = 10;

    private const int Coins = 20;

    private IEnumerator StartTutorialMatch()
    {
        yield return Wait.Seconds(1.5f);
        _startedJoining = true;
        yield return AnimateStart();
    }

    private IEnumerator AnimateStart()
    {
        EngineLog.Info("Animating START");
        // They share a place.
        View.Finding.InstantHide();
        View.Found.Show();
        View.Cancelling.Hide();
        if (!_fake) yield return WaitForMatch();
        // Whoever is logged out, or closes the game, meets nobody any more.
        if (IUserSession.Current is null) yield break;
        if ((_fake ? InventOpponent() : MeetOpponent()) is not { } opponent)
        {
            GiveUp();
            yield break;
        }
        View.Other.Players.Show(opponent.Formation);
        yield return null;
        View.FoundSound.Play();
        yield return Wait.Seconds(0.5f);
        View.Search.Hide();
        View.ShowArena(false);
        View.OtherTeam.Strike();
        View.Versus.Strike(0.25f);
        // A friend may have come before the opponent who was searched for: they play for fun.
        var isForPrize = _fake || Client is { matchInfo.Origin: MatchMakingOrigin.Arena };
        ShowPrize(0);
        if (isForPrize) View.Prize.Show();
        View.Other.Spotlight.Show();
        yield return Wait.Seconds(1);
        if (isForPrize) SendStakes();
        yield return Wait.Seconds(1);
        View.Found.Hide();
        yield return CountPrize();
        if (isForPrize) View.Prize.Pulse();
        View.Mine.Mood.IsExcited = View.Other.Mood.IsExcited = true;
        yield return Wait.Seconds(1);
        yield return null;
        EngineLog.Info("Animating END");
        Tutorial?.DisableBlocker();
        if (_fake) StartPractice(opponent.Team, opponent.Formation);
        else yield return Join();
    }

    private IEnumerator WaitForMatch()
    {
        for (var start = App.Clock.RealTime; Client is { State: MatchState.NotStarted, ZombieMode: false } client;)
        {
            // The first try may have got lost.
            if (client.CanStillSubmit) client.Submit();
            if (App.Clock.RealTime - start > UsualStart && !View.Cancelling.IsOpen)
            {
                Tutorial?.DisableBlocker();
                View.OfferCancel();
            }
            yield return null;
        }
        Tutorial?.EnableBlocker(null);
        View.Cancelling.Hide();
    }

    private IEnumerator CountPrize()
    {
        for (var start = App.Clock.RealTime; App.Clock.RealTime - start < 1;)
        {
            var share = Theme.Motions.Smooth(App.Clock.RealTime - start);
            ShowPrize((int)(_rewardCoins * share));
            View.GrowVersus(share);
            yield return null;
        }
        ShowPrize(_rewardCoins);
        View.GrowVersus(1);
    }

    private IEnumerator Join()
    {
        if (UIManager.instance is not { } hub) yield break;
        yield return hub.MatchJoinRoutine();
        // On the way into the match, the events wait for its scene. Whoever is logged out, or closes the game, has nothing to give up.
        if (!hub.suspendEvents && IUserSession.Current is not null) GiveUp();
    }

    // The hub may have told why already.
    private void GiveUp()
    {
        OnCancel(true);
        if (!UIManager.DialogMgr.HasDialogs) UIManager.DialogMgr.ShowMessageBox(LocMan.Get("GENUI_JOIN_TIMEOUT"));
    }

    private void SendStakes()
    {
        var target = View.PrizeCoin.Object.Rect;
        // Where playing is free, nobody pays: the prize comes from outside.
        var (mine, others) = _arena is { IsFree: true }
            ? (View.Stands[0], View.Stands[1])
            : (myRibbon.crestDisplay.Object.Rect, View.Other.Ribbon.ratingIcon.Object.Rect);
        View.Stakes[0].StartTransfer(mine, target, View.PrizeCoin, Coins, 2, 1, true, 0);
        View.Stakes[1].StartTransfer(others, target, View.PrizeCoin, Coins, 2, 1, false, 0);
    }

    /// <returns>None when the match hasn't started.</returns>
    private (UserTeam Team, TeamFormation Formation)? MeetOpponent()
    {
        if (Client is not { State: > MatchState.NotStarted, ZombieMode: false, CurrentMatch: { } match } client) return null;
        var (team, formation) = client.IsHome ? (match.AwayTeam, match.AwayFormation) : (match.HomeTeam, match.HomeFormation);
        View.Other.Ribbon.SetTeam(team, hideRating: true);
        View.Other.Ribbon.SetRating(RateOpponent(client));
        ReportOpponent(client.vorizaMatch, client.IsHome);
        return (team, formation);
    }

    private (UserTeam Team, TeamFormation Formation) InventOpponent()
    {
        var (team, formation) = LocalMatchSetup.InventOpponents(Session.ServerRules, LocMan.Get("INTRO_OPPONENT_TEAM_NAME"), Session.TeamManager.Team);
        View.Other.Ribbon.SetTeam(team, hideRating: true);
        View.Other.Ribbon.SetRating(0);
        return (team, formation);
    }

    private static void StartPractice(UserTeam team, TeamFormation formation)
    {
        if (IUserSession.Current is not { } session) return;
        SettingsManager.Instance["tutorial.main-gameplay"].AsBool = false;
        UIManager.instance?.StartPracticeMatch(session.ServerRules, session.TeamManager.Team, session.TeamManager.DefaultFormation, team, formation);
    }

    /// <summary>Notes both ratings in the match's record, for the screen after the match.</summary>
    /// <returns>The opponent's. A bot gets one that fits the user's.</returns>
    private int RateOpponent(VorizaNetworkClient client)
    {
        var (mine, others) = client.IsHome ? (0, 1) : (1, 0);
        var (known, own, isBot, id) = client.IsHome
            ? (client.AwayRating, client.HomeRating, client.vorizaMatch.IsAwayBot, client.AwayGID)
            : (client.HomeRating, client.AwayRating, client.vorizaMatch.IsHomeBot, client.HomeGID);
        // Of a friend, the user knows the number already.
        var rating = known >= 0 && (!isBot || Session.Friends.ContainsFriend(id)) ? known : DrawRating(own, _arena);
        if (client.matchInfo is { } info)
        {
            info.PreMatchRating ??= new int[2];
            info.PreMatchRating[mine] = Session.MyGlobalScore?.Rating ?? 0;
            info.PreMatchRating[others] = rating;
        }
        return rating;
    }

    /// <summary>As if he had won up to two matches more than the user, and lost up to three.</summary>
    public static int DrawRating(int own, MatchDescriptor? arena)
    {
        var wins = Util.Rnd.Next(3);
        var losses = Util.Rnd.Next(4);
        return Math.Max(0, own + wins * (arena?.MatchWinRating ?? 0) - losses * (arena?.MatchLoseRating ?? 0));
    }

    private void ReportOpponent(VorizaMatch match, bool isHome)
    {
        try
        {
            Qovlytics.Log((isHome ? match.IsAwayBot : match.IsHomeBot) ? QAEv.MatchmakingSuccessBot : QAEv.MatchmakingSuccessReal, SearchTime);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
        }
    }
}
