/*
 * Loads the session's team, default formation and rules into the editor and ties the card, the
 * strip and the pitch to them. Initialize builds the pitch and closes it; PrepareToShow opens it
 * and clears selection and swap mode, and FullyShown then selects the player the caller named. On
 * leaving, PrepareToHide ends editing and dragging before it saves, and FullyHidden closes the
 * pitch. Meanwhile OnFrame keeps the strip and the camera up to date, and HandleBack undoes one
 * step at a time.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.Metagame;
using Zendria.Client.Tutorial;
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Lineup;

/// <summary>The line-up editor: the squad on its pitch. Every change goes at once into the session's own team and formation.</summary>
public sealed partial class TeamEditPanel : ManagedPanel, PitchPointer.GameplaySelectionProcessor, PitchPointer.SpecialDraggingListener
{
    /// <summary>Whose card opens with the editor.</summary>
    public const string KEY_Player = "player";

    private const string IntroSeen = "tutorial.formation-panel";

    /// <summary>
    /// Lives from PrepareToShow to FullyShown, which clears it. A later Pop sets no new one, so
    /// coming back doesn't select him a second time.
    /// </summary>
    private TeamPlayer? _firstPlayer;

    public UserTeam? myTeam { get; private set; }

    public TeamFormation? myFormation { get; private set; }

    public GameRules? myRules { get; private set; }

    /// <summary>Whom the card shows.</summary>
    public TeamPlayer? activePlayer { get; private set; }

    public PlayerInfoController infoController => View.Info;

    public override bool UsesBackground => false;

    private TeamEditView View => field ??= new(Object);

    private TeamSaver Saver => field ??= Object.AddComponent<TeamSaver>();

    private LineupStrip Strip => View.Strip;

    private IReadOnlyList<QovListItem<LineupItem>> Tiles => Strip.List.ItemControllers;

    private static TutorialRunner? Tutorial => UIManager.instance?.tutorialRunner;

    private static IUserSession Session => Need(IUserSession.Current);

    /// <summary>Builds the stadium while everybody waits anyway: later it would hold up the player.</summary>
    public override void Initialize(bool initial, bool cold)
    {
        // A repeated call finds the pitch and leaves it alone. Without a session there are no
        // server rules to build it from, so nothing is built.
        if (_pitch is not null || IUserSession.Current is not { } session) return;
        _pitch = new LineupPitch(Object.Scene, session.ServerRules, View.Pitch);
        ClosePitch();
    }

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        // On a Pop the team, formation and selection from before stay as they are; only the pitch,
        // closed by FullyHidden, has to be opened again.
        if (type == SwitchType.Pop)
        {
            OpenPitch();
            RefreshLineup();
            return;
        }
        _firstPlayer = data.GetValueOrDefault(KEY_Player) as TeamPlayer;
        (myTeam, myFormation, myRules) = (Session.TeamManager.Team, Session.TeamManager.DefaultFormation, Session.ServerRules);
        OpenPitch();
        if (_playersSpawned) RefreshPitch();
        else SpawnPitch();
        infoController.myShutter.InstantHide();
        View.DetailsShutter.InstantHide();
        playerSelection.SetSelection(null);
        // Somebody from the bench leaves no selection behind, only his card.
        SetSelection(null);
        LookAtOwnHalf();
        RefreshLineup();
        Introduce();
        if (_swapMode) OnCancelSwap();
    }

    public override void FullyShown()
    {
        // A lesson chooses for itself.
        if (_firstPlayer is { } player && Tutorial is not { Running: true }) SetSelection(player);
        _firstPlayer = null;
    }

    public override void PrepareToHide()
    {
        infoController.EndEditing();
        // Must come before Save, so that a player still being dragged is back in his place when
        // the line-up is saved.
        EndDrag();
        Save();
    }

    public override void FullyHidden() => ClosePitch();

    /// <summary>
    /// Takes back the innermost step first and leaves the screen only when nothing else is open.
    /// With the details open during a swap, the first press hides the details and the next cancels
    /// the swap. The result is true in every case, even when a press has closed only a detail.
    /// </summary>
    public override bool HandleBack()
    {
        if (IsMovingPlayer) EndDrag();
        else if (View.DetailsShutter.IsOpen) View.DetailsShutter.Hide();
        else if (_swapMode) OnCancelSwap();
        else if (activePlayer is not null) DeselectPlayer();
        else OnClose();
        return true;
    }

    /// <summary>Whoever is on his way goes back to where he was.</summary>
    private void EndDrag()
    {
        if (_movingPlayer) Drop(isValid: false);
        if (_isCarrying) StopCarrying();
    }

    private void Introduce()
    {
        if (!SettingsManager.Instance[IntroSeen].AsBool) Tutorial?.Play(GameplayTutorials.FormationPanelIntro(this));
    }

    private void ExplainCard()
    {
        // Runs whenever the card has fully opened. Without a tutorial runner, during a lesson or
        // in swap mode nothing happens; otherwise Introduce still checks whether the introduction
        // was seen.
        if (Tutorial is { Running: false } && !_swapMode) Introduce();
    }

    public static void OnClose() => UIManager.SwitchToPanel("team");

    public void MarkDirty() => Saver.Note();

    protected override void InternalAwake()
    {
        View.Info.parentPanel = this;
        View.Back.Clicked += OnClose;
        View.CancelSwap.Clicked += OnCancelSwap;
        View.CloseDetails.Clicked += View.DetailsShutter.Hide;
        View.Info.myShutter.fullyShown += CatchUp;
        View.Info.myShutter.fullyShown += ExplainCard;
        View.Info.myShutter.fullyHidden += CatchUp;
        Strip.BuyMore.Clicked += PlayerInfoController.OnBuyMore;
        Strip.List.itemsCreated += OnLineupItemsCreated;
        Strip.Portraits.ValueChanged += _ => UpdateLineupScroll();
        (View.Scroller.selectionListener, View.Scroller.specDragListener, View.Scroller.checkOnDown) = (this, this, true);
    }

    protected override void OnFrame()
    {
        // Stands before the check because the strip needs its room even while the pitch has no
        // players; camera and scrolling have to wait for them.
        Strip.FitRoom();
        if (!_playersSpawned) return;
        camController.controlsEnabled = Tutorial is not { Running: true };
        if (_scrollToFocus) ScrollToFocus();
    }
}
