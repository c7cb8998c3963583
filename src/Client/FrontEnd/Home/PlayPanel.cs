/*
 * Runs the home screen on top of PlayView, which builds and lays out what is seen. InternalAwake
 * binds the events, PrepareToShow fills the view from the session before it appears, and
 * FullyShown opens the fader and starts either the celebration of an unlocked arena or a tutorial.
 * After that, client events and OnFrame keep it up to date. The state _celebrates ties these steps
 * together: while it is set, arenas neither snap nor start and the tutorial's blocker is left
 * alone.
 */
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Metagame;
using Zendria.Client.Tutorial;

namespace Zendria.Client.FrontEnd.Home;

/// <summary>The front end's home: the club, its purse, and the arenas to play in.</summary>
public sealed partial class PlayPanel : ManagedPanel
{
    private const float TransitionSpeed = 6;

    public SceneObject teamRibbonObject => View.Ribbon.Object;

    public Button btnPractice => View.Practice;

    public ArenaCarousel arenaCarousel => View.Arenas;

    public MascotPrompt mascotPrompt => View.Mascot;

    /// <summary>Beside the practice: for packs that wait or can be earned.</summary>
    public SceneObject Actions => View.Actions;

    /// <summary>For the packs that were won. The arenas make room for it when it is shown.</summary>
    public SceneObject PackSlots => View.PackSlots;

    public override bool CoversBackground => true;

    /// <summary>
    /// Built at the first access, whichever property asks first, and then kept.
    /// </summary>
    private PlayView View => field ??= new(Object);

    private static IUserSession Session => Need(IUserSession.Current);

    private static TutorialRunner? Tutorial => UIManager.instance?.tutorialRunner;

    public override void Initialize(bool initial, bool cold)
    {
        // Only the initial call forgets which arena was unlocked; later calls keep that and just
        // set up the arenas again.
        if (initial) (arenaUnlock, lastUnlockedArena, canStartArena) = (-1, -1, false);
        SetupArenas();
    }

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        arenaCarousel.StopSnapping();
        // He may wear something new.
        StopFilm();
        ShowMoney();
        PullTeamData();
        RefreshArenas();
        ShowPacks();
        View.ShowBuild(Session);
        FindNewArena();
        // If there is a new group, CheckForNewGroup returns true, and shutters and scroll position
        // are left alone here.
        if (!CheckForNewGroup())
        {
            foreach (var card in Cards) card.buttonShutter.InstantShow();
            ScrollToStart();
        }
        if (StaticData.introMode) Welcome();
        RefreshRanking();
        CheckFacebookButton();
        Session.StopOldMatch();
        LookForLiveMatches();
    }

    public override void PrepareToHide()
    {
        // Until FullyShown has run again, no arena can be started.
        canStartArena = _celebrates = false;
        Live.Sheet.Hide();
    }

    public override void FullyShown()
    {
        Tab.speed = TransitionSpeed;
        UIManager.Fader.SetOpenCallback(null, null);
        UIManager.Fader.Open();
        UIManager.instance?.tabSwitcher?.Show();
        RefreshRanking();
        arenaCarousel.StopSnapping();
        // Has to be set before ReleaseInput, which reads it to decide whether the blocker may go.
        _celebrates = CanCelebrate;
        arenaCarousel.snapHorizontal = canStartArena = !_celebrates;
        arenaCarousel.RefreshExistingData();
        ReleaseInput();
        // A celebration goes first and leaves the tutorials out. With 2 or more matches played, or
        // without any score, the panel's intro is offered; with 0 or 1, only the one about names,
        // and only if the team can still be renamed on its panel.
        if (_celebrates) StartRoutine(ArenaUnlockAnimation());
        else if (Session.MyGlobalScore is not { MatchesPlayed: < 2 }) Tutorial?.Offer(GameplayTutorials.PlayPanelIntro(this));
        // Fresh from the training he wants to play, not to read. Only who he is he should know.
        else if (UIManager.HasPanel("team") && !NuTeamPanel.IsRenamed) Tutorial?.Offer(GameplayTutorials.NamesIntro(this, Need(UIManager.TabSwitcher)));
    }

    public override bool HandleBack()
    {
        // An open sheet takes the first press; only the next one asks about leaving.
        if (Live.Sheet.IsOpen) Live.Sheet.Hide();
        else UIManager.instance?.ShowExitDialog();
        return true;
    }

    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        switch (args.type)
        {
            case MasterClient.ClientEventType.TeamReload: PullTeamData(); break;
            case MasterClient.ClientEventType.ScoreboardReload:
                // The wins that are missing for the winner's pack may have changed with the score,
                // so the packs are shown anew too.
                RefreshRanking();
                ShowPacks();
                break;
            case MasterClient.ClientEventType.CardPacksInboxRefresh or MasterClient.ClientEventType.CardSlotsRefresh: UpdateSpecialPacks(); break;
            case MasterClient.ClientEventType.GroupChanged: CheckForNewGroup(); break;
            case MasterClient.ClientEventType.SocialLinked: CheckFacebookButton(); break;
            case MasterClient.ClientEventType.ActiveMatchesReload: Live.Show(Session.ActiveMatches); break;
            case MasterClient.ClientEventType.WalletRefresh:
                ShowMoney();
                arenaCarousel.RefreshExistingData();
                break;
        }
        // False for handled events as well as for those that are ignored.
        return false;
    }

    public void PullTeamData() => View.ShowTeam(Session);

    public void RefreshRanking() => View.Ribbon.SetRating(Session.MyGlobalScore?.Rating ?? 0);

    protected override void InternalAwake()
    {
        BindButtons();
        BindAds();
        BindLiveMatches();
        arenaCarousel.itemsCreated += OnArenasCreated;
        mascotPrompt.onDismiss += OnContinueTutorial;
    }

    protected override void OnFrame()
    {
        UpdatePackTimes();
        // FitCards destroys the cards when the stage has changed its size, so they have to be set
        // up again in the same frame. Usually it returns false and costs little.
        if (View.FitCards()) SetupArenas();
        FollowLiveMatches();
        FilmHero();
    }

    protected override void OnAppPause(bool paused)
    {
        // Acts only on the return to the app, and only if this panel is the one on screen.
        if (paused || !Object.ActiveInHierarchy) return;
        ReleaseInput();
        arenaCarousel.RefreshExistingData();
    }

    private void ShowMoney() => View.ShowMoney(Session.Wallet);

    private void Welcome()
    {
        EngineLog.Info("Still in intro mode, blocker/bubble");
        var division = Session.MyDivision ?? Session.Metagame.NoobDivision;
        // The figure is set before the bubble shows. Dismissing the bubble leads to
        // OnContinueTutorial, bound in InternalAwake.
        View.ShowSpeaker(Session);
        mascotPrompt.Show(LocMan.Format("INTRO_PLAY_BUBBLE", division.PromotionCount), LocMan.Get("DLG_OK"), 0.5f);
    }

    private void ReleaseInput()
    {
        // The blocker stays during a celebration and while a tutorial runs, since both rely on it.
        // Without a tutorial runner there is nothing to lift.
        if (!_celebrates && Tutorial is { Running: false } tutorial) tutorial.DisableBlocker();
    }
}
