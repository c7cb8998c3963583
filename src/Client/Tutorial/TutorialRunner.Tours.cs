namespace Zendria.Client.Tutorial;

// Tours explain a screen while the user uses it. Whatever he presses does its job, and the tour stands back.
public sealed partial class TutorialRunner
{
    /// <summary>The user has read something of the tour that runs.</summary>
    private bool _hasSpoken;

    /// <summary>A tour has already had its turn on this screen.</summary>
    private bool _hasToured;

    /// <summary>Only the tutorial's own target may be pressed, or nothing at all.</summary>
    public bool IsBinding => Running && !IsTouring && _currentStep is not { FreesScreen: true };

    private bool IsTouring => Running && !_cancelMode && _playing is { SeenKey: not null };

    /// <summary>How many parts of a tour the user has had.</summary>
    public static SettingsManager.Preference VisitsOf(string seenKey) => SettingsManager.Instance[seenKey + "-visits"];

    /// <summary>The tour begins anew.</summary>
    public static void Forget(string seenKey)
    {
        SettingsManager.Instance[seenKey].AsBool = false;
        VisitsOf(seenKey).AsInt = 0;
    }

    /// <summary>Shows round who is here for the first time, unless something else wants his attention: he'll come again.</summary>
    public void Offer(TutorialSequence tour)
    {
        if (Running || StaticData.introMode || UIManager.DialogMgr.DialogActive) return;
        if (tour.SeenKey is { } key && !SettingsManager.Instance[key].AsBool) Play(tour);
    }

    /// <summary>The screen goes, and its tour with it. Guides lead on.</summary>
    public void LeaveScreen()
    {
        StandBack();
        _hasToured = false;
    }

    /// <summary>Whether a press on a control is none of the tutorial's business.</summary>
    /// <param name="isTarget">It is what the message points at.</param>
    internal bool LeavesAlone(bool isTarget) => Running && !IsBinding && !(isTarget && tutPanel.Object.ActiveSelf && !tutPanel.IsNextOffered);

    internal bool IsWayOut(Vector2 point)
    {
        if (!Running || _playing?.WayOut is not { IsRunning: true } button) return false;
        var corners = CornersOf(button.Object.Rect);
        return point.X > corners[0].X && point.X < corners[2].X && point.Y > corners[0].Y && point.Y < corners[1].Y;
    }

    internal void OnPressBelow(bool isTarget)
    {
        if (!IsTouring)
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
    private void StandBack()
    {
        if (!IsTouring) return;
        if (_hasSpoken && !EndVisit())
        {
            _cancelMode = true;
            for (StepID = 0; StepID < Steps.Count; StepID++) Steps[StepID].Start(this);
        }
        Abandon();
    }

    /// <returns>Whether there is more to tell at the next visit.</returns>
    private bool EndVisit()
    {
        if (_playing is not { SeenKey: { } key } tour) return false;
        var next = VisitsOf(key).AsInt + 1;
        if (next >= tour.Visits.Count) return false;
        VisitsOf(key).AsInt = next;
        SettingsManager.Instance.Save();
        return true;
    }

    /// <summary>The step that comes now belongs to the next visit.</summary>
    private bool IsVisitOver => _playing is { SeenKey: { } key, Visits: var visits } && VisitsOf(key).AsInt + 1 is var next && next < visits.Count && visits[next].FirstStep == StepID;

    /// <summary>One part at a time, and only while its subject can be seen. Guides wait for nothing.</summary>
    private bool IsTimeFor(TutorialSequence next) =>
        next.SeenKey is null || !_hasToured && NextVisit(next) is not { Needs.Object.ActiveInHierarchy: false };

    private static TutorialVisit? NextVisit(TutorialSequence? tour) =>
        tour is { SeenKey: { } key, Visits: { Count: > 0 } visits } ? visits[Math.Clamp(VisitsOf(key).AsInt, 0, visits.Count - 1)] : null;
}
