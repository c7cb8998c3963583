/*
 * Drives the ladder screen from its opening to the way out. Initialize fills the list, and
 * PrepareToShow reads the options, clears the stage and draws the rungs as they were before the
 * change. OnItemsCreated then scrolls to the right rung and starts the climb, either directly or,
 * when a message comes first, from MessageHandler once that is closed. A climb that is asked for
 * while the screen is inactive waits in _queuedStart for OnFrame.
 */
using Zendria.Client.Metagame;
using Zendria.Client.Tutorial;

namespace Zendria.Client.FrontEnd.Divisions;

/// <summary>The ladder of all divisions. After a season it shows where the user goes from here.</summary>
public sealed partial class DivisionsPanel : PushedPanel
{
    public const string KEY_Animate = "animate", KEY_Start = "start", KEY_Target = "target", KEY_ShowMessage = "message";

    /// <summary>
    /// No division has this id, as the rookies already use -1. IndexOf turns it into Count, just
    /// past the last rung, so FindRung gives null.
    /// </summary>
    private const int Unknown = -2;

    private bool _animateDivisions;
    /// <summary>
    /// Stays set until the message is closed or the screen is left, and holds OnItemsCreated back
    /// so long.
    /// </summary>
    private bool _showMessage;
    private bool _pushed;
    private bool _queuedStart;
    /// <summary>
    /// Also set while a climb is only queued.
    /// </summary>
    private bool _climbs;
    private int _startDivision = -1;
    private int _targetDivision = -1;

    public DivisionsList divList => View.Divisions;

    /// <summary>
    /// Built on first use and then kept, so whoever asks first creates the whole view.
    /// </summary>
    private DivisionsView View => field ??= new(Object);

    private static IUserSession? Session => IUserSession.Current;

    /// <summary>
    /// 0 stands for no known place, also without a session or a group.
    /// </summary>
    private static int LastPlace => Session?.MyGroup?.LastPlace ?? 0;

    private static TutorialRunner? Blocker => UIManager.instance?.tutorialRunner;

    public override void Initialize(bool initial, bool cold)
    {
        if (Session?.Metagame is not { } metagame) return;
        View.FitRungs();
        // IndexOf relies on this order and on ids that run without gaps from 0. With five
        // divisions and the rookies, Count is 6, so id 4 comes to index 0 and id -1 to index 5.
        divList.Set([.. metagame.Divisions.AsEnumerable().Reverse(), metagame.NoobDivision]);
    }

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        // An option that is missing or of another type falls back to its default.
        _animateDivisions = data.GetValueOrDefault(KEY_Animate) as bool? ?? false;
        _startDivision = data.GetValueOrDefault(KEY_Start) as int? ?? Unknown;
        _targetDivision = data.GetValueOrDefault(KEY_Target) as int? ?? Unknown;
        _showMessage = data.GetValueOrDefault(KEY_ShowMessage) as bool? ?? false;
        (_pushed, _climbs, _queuedStart) = (type == SwitchType.Push, false, false);
        View.ClearStage();
        // Must come before PrepareChecks, because drawing a rung anew marks it by the user's
        // present division and would undo the look from before the change.
        foreach (var rung in divList.ItemControllers.Cast<DivisionController>()) rung.Restore();
        PrepareChecks();
        PlaceCrest();
        View.Title.Text = LocMan.Get(_animateDivisions && _startDivision == _targetDivision ? "DIVISIONS_STAGNATION_TITLE" : "DIVISIONS_TITLE");
        if (!_animateDivisions) return;
        // Behind the message, nothing tells its news yet.
        divList.ScrollTo(divList.IndexOf(_startDivision));
        // Held only until FullyShown, which lifts it before the dialog opens.
        if (_showMessage) Blocker?.EnableBlocker(null);
        else OnItemsCreated();
        if (!StaticData.introMode) Report();
    }

    public override void FullyShown()
    {
        if (!_showMessage) return;
        Blocker?.DisableBlocker();
        // Without a group or an opening time the comparison is false, and the message says that
        // the season has ended.
        var isOpen = Session?.MyGroup?.OpeningTime < CoreClock.UtcNow;
        var news = LocMan.Get(isOpen ? "DIVISIONS_NEW_SEASON_MESSAGE" : "DIVISIONS_SEASON_ENDED_MESSAGE");
        if (LastPlace > 0) news += "\n" + LocMan.Format("DIVISIONS_LAST_PLACE", LocUtil.GetOrdinal(LastPlace));
        UIManager.DialogMgr.ShowMessageAside(news, LocMan.Get("DLG_OK"), MessageHandler);
    }

    /// <summary>Whatever led away from here, the next screen must be usable.</summary>
    public override void PrepareToHide()
    {
        // Clearing _showMessage below also makes MessageHandler ignore a dialog that closes later.
        if (_climbs || _showMessage) Blocker?.DisableBlocker();
        (_climbs, _showMessage, _queuedStart) = (false, false, false);
        divList.snapVertical = true;
    }

    public void OnContinue()
    {
        if (_pushed) UIManager.PopPanel();
        else UIManager.SwitchToPanel("play");
    }

    /// <summary>Shows the user's place, or the way that he has to go.</summary>
    public void OnItemsCreated()
    {
        if (_animateDivisions) divList.ScrollTo(divList.IndexOf(_startDivision));
        else divList.ScrollTo(divList.IndexOf(DivisionController.OwnDivision?.Id ?? -1));
        divList.RefreshExistingData();
        if (!_animateDivisions) return;
        // Follows the refresh, which may have redrawn the marks, and needs _animateDivisions still
        // set. Only then is the flag cleared, so that the change is shown once.
        PrepareChecks();
        _animateDivisions = false;
        // Where the user comes from may not be known.
        if (_startDivision == _targetDivision || divList.FindRung(_startDivision) is null || divList.FindRung(_targetDivision) is null) View.Continue.Show();
        else if (Object.ActiveInHierarchy) StartClimb();
        else _climbs = _queuedStart = true;
    }

    protected override void InternalAwake()
    {
        View.Back.Clicked += OnBack;
        View.ContinueButton.Clicked += OnContinue;
        // The rows tell of themselves when the screen is first shown: too late for a climb that waits or runs.
        divList.itemsCreated += () =>
        {
            if (!_showMessage && !_climbs) OnItemsCreated();
        };
    }

    protected override void OnFrame()
    {
        // When the window's height changes the padding, the crest is set anew and the list scrolls
        // to the rung nearest to it.
        if (View.FitRungs()) divList.ScrollTo(View.Crest.Stay());
        if (!_queuedStart) return;
        _queuedStart = false;
        StartClimb();
    }

    private void MessageHandler(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        // Closed with the screen, the message has nobody left to show the way to.
        if (!_showMessage) return;
        _showMessage = false;
        OnItemsCreated();
    }

    /// <summary>Both rungs look as they did before the change.</summary>
    private void PrepareChecks()
    {
        // With a change to show there is no way back, only Continue, which appears at once if the
        // division stays the same and otherwise after the climb.
        View.Back.Object.SetActive(!_animateDivisions);
        if (_animateDivisions && _startDivision == _targetDivision) View.Continue.InstantShow();
        else View.Continue.InstantHide();
        if (!_animateDivisions || _startDivision == _targetDivision) return;
        var rises = _startDivision < _targetDivision;
        if (divList.FindRung(_startDivision) is { } start)
        {
            start.checkShutter.InstantHide();
            // From 3 to 4 the old rung gets the mark for below and the new one that for above;
            // from 4 to 3 it is the other way round. The old rung's mark stays hidden behind its
            // wreath for now.
            start.SetMark(isBelowUser: rises);
            start.ShowLaurels(true);
        }
        if (divList.FindRung(_targetDivision) is { } target)
        {
            target.SetMark(isBelowUser: !rises);
            target.checkShutter.InstantShow();
            target.ShowLaurels(false);
        }
    }

    private void PlaceCrest()
    {
        // If the old rung cannot be found, the crest rests at the user's present division, or at
        // the rookies if he has none.
        var known = _animateDivisions && divList.FindRung(_startDivision) is not null;
        if (Session is { } session) View.Crest.Rest(session.TeamManager.Team, divList.IndexOf(known ? _startDivision : DivisionController.OwnDivision?.Id ?? -1));
    }

    private void Report()
    {
        // Higher ids are better divisions, so a target of 4 after a start of 3 is a promotion.
        var change = _targetDivision.CompareTo(_startDivision) switch { > 0 => QAEv.DivisionPromotion, < 0 => QAEv.DivisionDemotion, _ => QAEv.DivisionStagnation };
        Qovlytics.Log(change, new Dictionary<string, object> { ["fromDivision"] = _startDivision, ["toDivision"] = _targetDivision });
    }
}
