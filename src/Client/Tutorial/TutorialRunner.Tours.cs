namespace Zendria.Client.Tutorial;

// Tours explain a screen while the user uses it. Whatever he presses does its job, and the tour stands back.
public sealed partial class TutorialRunner
{
    /// <summary>The user has read something of the tour that runs.</summary>
    private bool _hasSpoken;

    /// <summary>A tour has already had its turn on this screen, or the screen goes.</summary>
    private bool _hasToured;

    /// <summary>Only the tutorial's own target may be pressed, or nothing at all.</summary>
    public bool IsBinding => Running && CurrentTour == null && !GivesWay && _currentStep is not { FreesScreen: true };

    /// <summary>A press before it has spoken was still meant for the screen that goes.</summary>
    private bool GivesWay => _hasSpoken && _playing is { GivesWay: true };

    private TutorialTour? CurrentTour => Running && !_cancelMode ? _playing?.Tour : null;

    /// <summary>Shows round who is here for the first time, unless something else wants his attention: he'll come again.</summary>
    public void Offer(TutorialSequence next)
    {
        if (Running || StaticData.introMode || UIManager.DialogMgr.DialogActive) return;
        if (next.Tour is { IsSeen: false }) Play(next);
    }

    /// <summary>The user has found it by himself: if the tour's next part is about that, he needn't hear it.</summary>
    public void LeaveUnsaid(TutorialSequence tour, Component subject)
    {
        if (!Running && tour.Tour is { IsSeen: false } next && next.NextVisit.Needs == subject) next.EndVisit();
    }

    /// <summary>The screen goes, and its tour with it. Guides lead on.</summary>
    public void LeaveScreen()
    {
        if (CurrentTour != null) StandBack();
        _hasToured = true;
    }

    /// <summary>The next screen may have one of its own.</summary>
    public void EnterScreen() => _hasToured = false;

    /// <summary>Whether a press on a control is none of the tutorial's business.</summary>
    /// <param name="isTarget">It is what the message points at.</param>
    internal bool LeavesAlone(bool isTarget) => Running && !IsBinding && !tutPanel.HasJustTurned && !(isTarget && tutPanel.Object.ActiveSelf && !tutPanel.IsNextOffered);

    internal bool IsWayOut(Vector2 point) =>
        Running && _playing?.WayOut is { IsRunning: true } button && TutorialBlocker.IsInside(CornersOf(button.Object.Rect), point);

    internal void OnPressBelow(bool isTarget)
    {
        if (CurrentTour == null && _currentStep is { FreesScreen: true })
        {
            // It was the last word anyway.
            if (!tutPanel.IsFullyShown) return;
            _currentStep?.MessageHidden(this);
            hideMessage();
        }
        else if (!isTarget) StandBack();
        else if (tutPanel.IsFullyShown) hideMessage();
    }

    /// <summary>The user has other plans. What he didn't want to hear now isn't forced on him later.</summary>
    public void StandBack()
    {
        if (CurrentTour is null && !GivesWay) return;
        if (CurrentTour is { } tour && _hasSpoken && !tour.EndVisit())
        {
            _cancelMode = true;
            for (StepID = 0; StepID < Steps.Count; StepID++) Steps[StepID].Start(this);
        }
        Abandon();
    }

    /// <summary>One part at a time, and only while its subject can be seen. Guides wait for nothing.</summary>
    private bool IsTimeFor(TutorialSequence next) =>
        next.Tour is not { } tour || !_hasToured && tour.NextVisit is not { Needs.Object.ActiveInHierarchy: false };
}
