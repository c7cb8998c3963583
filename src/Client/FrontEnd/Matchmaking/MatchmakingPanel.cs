/*
 * Runs the search for an opponent from the flight of the arena's card to the start of the match.
 * Open hands arena and mode over, PrepareToShow resets the state and fills the view, and
 * FullyShown enters the queue or, for the introduction, starts a scripted routine without it. A
 * found match is noticed by the JoinServer event or by the poll in OnFrame; both call Reveal,
 * which starts AnimateStart. OnCancel is the common way out: it stops that routine, leaves the
 * queue, drops the match client and pops the screen.
 */
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.Metagame;
using Zendria.Client.Tutorial;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Matchmaking;

/// <summary>Waits for an opponent, shows him and leads into the match. A new user meets one who is made up.</summary>
public sealed partial class MatchmakingPanel : ManagedPanel
{
    private const string KEY_Arena = "arena", KEY_Fake = "fake";

    private Arena? _arena;
    private bool _fake;
    private int _rewardCoins;
    /// <summary>
    /// Set by the first sign of a match. The event and the poll can both report the same one, and
    /// this keeps Reveal from starting a second animation.
    /// </summary>
    private bool _startedJoining;
    /// <summary>
    /// Set when the app is paused while the screen is still coming in. FullyShown then carries the
    /// cancel out, since the panel can't be popped well in mid-transition.
    /// </summary>
    private bool _queuedCancel;
    private float _matchmakingStartTime;
    /// <summary>
    /// Kept so that OnCancel can stop the animation before the screen goes.
    /// </summary>
    private Routine? _routine;

    public override bool AllowNotifications => false;

    public ArenaItem arenaItem => View.Arena;

    public TeamRibbonController myRibbon => View.Mine.Ribbon;

    private MatchmakingView View => field ??= new(Object);

    private static IUserSession Session => Need(IUserSession.Current);

    private static VorizaNetworkClient? Client => IUserSession.Current?.CurrentMatchClient;

    private static TutorialRunner? Tutorial => UIManager.instance?.tutorialRunner;

    /// <summary>Opens the screen, to which the sender's ribbon flies, and his card if he has one.</summary>
    /// <param name="arena">Where to play.</param>
    /// <param name="fake">The match of the introduction, which the backend doesn't know.</param>
    public static void Open(Arena arena, bool fake, SceneObject ribbon, ArenaItem? card = null)
    {
        if (UIManager.FindPanel<MatchmakingPanel>("matchmaking") is not { } next) return;
        if (card is not null) next.View.FitArena(card.Object.Rect);
        next.arenaItem.MyItem = arena;
        var frame = next.arenaItem.backFrameShutter;
        // The frame responds just long enough to be hidden, then no more, so it stays away during
        // the search. OnCancel makes it respond again before showing it.
        frame.responds = true;
        frame.InstantHide();
        frame.responds = false;
        if (card is not null) UIManager.PushTransitionalItem(card.Object, next.arenaItem.Object);
        UIManager.PushTransitionalItem(ribbon, next.myRibbon.Object);
        // Comes last, because the card and the ribbon must be registered as transitional items
        // before the switch of panels begins.
        UIManager.PushPanel("matchmaking", new Dictionary<string, object?> { [KEY_Arena] = arena, [KEY_Fake] = fake });
    }

    public override void Initialize(bool initial, bool cold)
    {
        _rewardCoins = 0;
        View.Header.Show(Session);
    }

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        (_arena, _fake) = (data.GetValueOrDefault(KEY_Arena) as Arena, data.GetValueOrDefault(KEY_Fake) is true);
        (_startedJoining, _queuedCancel, _routine) = (false, false, null);
        var session = Session;
        myRibbon.SetTeam(session.TeamManager.Team, hideRating: false);
        myRibbon.SetRating(session.MyGlobalScore?.Rating ?? 0);
        View.Mine.Players.Show(session.TeamManager.DefaultFormation);
        View.Hint.Text = LocMan.Get("HINT_LABEL") + LoadingHints.GetOne();
        _rewardCoins = (int)VorizaMoneyValue.GetCoinCount(_arena?.MatchMoneyRewards);
        session.StopOldMatch();
        ShowPrize(_rewardCoins);
        View.Header.Show(session);
        View.Reset(canCancel: !_fake);
    }

    public override void FullyShown()
    {
        if (_fake) _routine = StartRoutine(StartTutorialMatch());
        else EnterMatchmaking();
        View.Mine.Spotlight.Show();
        // The queue has been entered by now, so a cancel held back during the transition goes the
        // full way through OnCancel and leaves it again.
        if (_queuedCancel) OnCancel(false);
        else if (!_fake) Qovlytics.Log(QAEv.MatchmakingStarted, new Dictionary<string, object>());
    }

    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        switch (args.type)
        {
            case MasterClient.ClientEventType.MatchmakingPermanentFail:
                EngineLog.Error("MatchmakingPermanentFail");
                OnCancel(true);
                UIManager.DialogMgr.ShowMessageBox(ErrorText.ExplainOr(LocMan.Get("MATCHMAKING_ARENA_FAIL"), args.message));
                return true;
            case MasterClient.ClientEventType.JoinServer:
                Client?.LogGetter = UIManager.GetLogMessages;
                Reveal("JoinServer event caught in MatchmakingPanel!");
                return true;
            default: return false;
        }
    }

    /// <summary>Gives the search up, or the match that it has found.</summary>
    public void OnCancel(bool animateTransition)
    {
        // First of all, so that the routine can't go on showing the opponent or join the match
        // once the client is gone.
        _routine?.Stop();
        _queuedCancel = false;
        Tutorial?.DisableBlocker();
        Session.LeaveMatchmaking();
        if (Client is not null) Session.ForceKillMatchClient();
        // Gives back what EnterMatchmaking took: from here on the hub may deal with a server join
        // again.
        UIManager.instance?.handleServerJoin = true;
        arenaItem.backFrameShutter.responds = true;
        arenaItem.backFrameShutter.Show();
        // Before PopPanel, for the same reason as in Open: the items that fly must be registered
        // when the transition starts.
        FlyBack(animateTransition);
        UIManager.PopPanel();
        Qovlytics.Log(QAEv.MatchmakingCanceled, SearchTime);
    }

    protected override void InternalAwake() => View.Cancel.Clicked += () => OnCancel(true);

    protected override void OnFrame()
    {
        // For developers, as all keys of theirs: like a game that is put away.
        if (SettingsManager.Instance["debug.log-viewer"].AsBool && App.Input.WasPressed(Engine.Input.Key.S)) OnAppPause(true);
        // Catches a match whose event didn't reach this panel. The match may be known here before
        // it has started; AnimateStart waits for that in WaitForMatch.
        if (!_fake && Client is { CurrentMatch: not null, ZombieMode: false }) Reveal("JoinServer event caught in update!");
    }

    protected override void OnAppPause(bool paused)
    {
        // Behind the closing curtain the match has begun.
        if (!paused || UIManager.Fader.IsAnimating) return;
        if (Client is { } client)
        {
            client.Stop();
            Session.ForceKillMatchClient();
        }
        // The screen is already on its way out, so there is no cancel left to do. If it is still
        // coming in, the next line puts the cancel off until FullyShown.
        if (Tab is { Animating: true, IsShowing: false }) return;
        if (Tab.Animating) _queuedCancel = true;
        else OnCancel(false);
        if (!_fake) UIManager.instance?.notificationMgr.ShowNotification(LocMan.Get("MATCHMAKING_MINIMIZED"), UIManager.TimeToAnswer);
    }

    private Dictionary<string, object> SearchTime => new() { ["duration"] = App.Clock.RealTime - _matchmakingStartTime };

    private void EnterMatchmaking()
    {
        // Switched off before the search begins, because this panel answers JoinServer itself.
        UIManager.instance?.handleServerJoin = false;
        if (_arena is { } arena) Session.EnterMatchmaking(arena);
        _matchmakingStartTime = App.Clock.RealTime;
    }

    // Taps would go to what is below the coins.
    private void Reveal(string reason)
    {
        if (_startedJoining) return;
        EngineLog.Info(reason);
        Tutorial?.EnableBlocker(null);
        _startedJoining = true;
        _routine = StartRoutine(AnimateStart());
    }

    // A new user comes from another screen, and has chosen no card.
    private void FlyBack(bool animateTransition)
    {
        if (UIManager.FindPanel<PlayPanel>("play") is not { selectedArena: { IsDestroyed: false } card } home) return;
        if (card.GetComponent<ArenaItem>() is { } place)
        {
            place.backFrameShutter.responds = true;
            place.backFrameShutter.InstantShow();
            home.arenaCarousel.Center(place);
        }
        // When the app is put away nothing flies, but the home screen's card has been restored and
        // centred above all the same.
        if (!animateTransition) return;
        View.ShowWholeCard(true);
        UIManager.PushTransitionalItem(arenaItem.Object, card);
        UIManager.PushTransitionalItem(myRibbon.Object, home.teamRibbonObject);
    }

    /// <summary>
    /// Groups the thousands by the current culture, such as 12,500 for 12500, and still writes a
    /// single 0 for none, with which the count in CountPrize begins.
    /// </summary>
    private void ShowPrize(int coins) => View.PrizeAmount.Text = $"{coins:#,##0}";
}
