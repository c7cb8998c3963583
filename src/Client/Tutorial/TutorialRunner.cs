namespace Zendria.Client.Tutorial;

/// <summary>
/// Plays a script step by step over the live screens. Meanwhile its blocker keeps presses from everything but what
/// the user is asked to press.
/// </summary>
public sealed partial class TutorialRunner : Component
{
    private const float SecondsBetweenPulses = 0.5f;

    private TutorialSequence? _playing;
    private TutorialStep? _currentStep;
    private bool _cancelMode;
    private bool _startsAgain;
    private bool _isWide;
    private float _lastPulse = float.MinValue;

    public TutorialRunner() => Enabled = false;

    public TutorialPanelController tutPanel { get => Need(field); set; }

    public TutorialBlocker? blockerPanel { get; set; }

    public Canvas myCanvas { get => Need(field); set; }

    /// <summary>The next one to start. The one that runs keeps its own steps.</summary>
    public TutorialSequence? sequence { get; set; }

    public bool Running { get; private set; }

    /// <summary>Number of the current step in its list.</summary>
    public int StepID { get; private set; }

    /// <summary>In seconds of real time.</summary>
    public float StartTime { get; private set; }

    public TutorialPanelController MessagePanel => tutPanel;

    /// <summary>Players under the pointer show their reach. Otherwise that would only distract from what is explained.</summary>
    public bool AllowsHovering { get; set; }

    /// <summary>The pointer, wherever it is, means nobody on the pitch.</summary>
    public bool HidesPointer => Running && (!AllowsHovering || tutPanel.IsPointedAt);

    internal IEnumerable<Rect> Bystanders => [.. _currentStep?.Bystanders?.Invoke() ?? [], .. Script?.Bystanders?.Invoke() ?? []];

    internal Rect? Crossable => App.Graphics.IsWide ? _currentStep?.Crossable?.Invoke() : null;

    /// <summary>What the message has to leave free besides its target, in pixels.</summary>
    public IEnumerable<Rect> Spared => [.. _currentStep?.Spare?.Invoke() ?? [], .. Script?.Spare?.Invoke() ?? [], .. App.Graphics.IsWide ? Bystanders : []];

    private TutorialSequence? Script => Running ? _playing : sequence;

    private List<TutorialStep> Steps => (_cancelMode ? _playing?.cancelSteps : _playing?.steps) ?? [];

    public void Play(TutorialSequence next)
    {
        sequence = next;
        StartTutorial();
    }

    /// <summary>Plays <see cref="sequence"/>. While another one runs, it follows after its end.</summary>
    public void StartTutorial()
    {
        if (Running)
        {
            _startsAgain |= sequence != _playing;
            return;
        }
        (_startsAgain, StepID, StartTime) = (false, 0, App.Clock.RealTime);
        if (sequence is not { steps: [var first, ..] } || !IsTimeFor(sequence)) return;
        (_playing, _cancelMode, _hasSpoken) = (sequence, false, false);
        Begin(first);
        Running = true;
        blockerPanel?.Object.SetActive(true);
        Object.SetActive(true);
        Enabled = true;
    }

    /// <summary>Ends in the middle, without a word.</summary>
    public void Abandon()
    {
        if (!Running) return;
        _currentStep = null;
        tutPanel.Shutter.Hide();
        End();
    }

    /// <summary>Goes back to the first step without starting it anew.</summary>
    public void Rewind()
    {
        StepID = 0;
        if (Script is { steps: [var first, ..] }) _currentStep = first;
    }

    /// <summary>Catches all presses, without a script. The first one only runs the callback.</summary>
    public void EnableBlocker(Action? callback)
    {
        if (blockerPanel is { } blocker)
        {
            blocker.clickCallback = callback;
            blocker.Object.SetActive(true);
        }
        tutPanel.Object.SetActive(false);
    }

    public void DisableBlocker()
    {
        if (blockerPanel is not { } blocker) return;
        blocker.Object.SetActive(false);
        blocker.clickCallback = null;
    }

    /// <summary>A key that stands for a button does what a press there would. While somebody reads, it only turns the page.</summary>
    public void PressByKey(Button button)
    {
        if (!Running || UIManager.DialogMgr.DialogActive) return;
        if (tutPanel.IsNextOffered) Pulse();
        else blockerPanel?.Press(button.Object.Rect.WorldArea.Center);
    }

    internal void clickThrough(Vector2 position) => _currentStep?.ClickThrough(this);

    internal void Pulse()
    {
        if (!Running || App.Clock.RealTime - _lastPulse <= SecondsBetweenPulses) return;
        _lastPulse = App.Clock.RealTime;
        _currentStep?.Pulse(this);
        if (IsBinding && !tutPanel.Object.ActiveSelf) tutPanel.AskToWait();
    }

    protected override void OnFrame()
    {
        if (!Running || _currentStep is not { } step) return;
        // In another window the pitch lies otherwise: pictures have to tell where one attacks now.
        if (_isWide != App.Graphics.IsWide && tutPanel.IsFullyShown) Begin(step);
        ShadeScreen();
        _hasSpoken |= tutPanel.IsFullyShown;
        step.Update(this);
        if (!step.IsDone) return;
        // After the short rest with which every tour begins, it goes on where it ended last time.
        StepID = StepID == 0 && CurrentTour is { } resumed ? resumed.NextVisit.FirstStep : StepID + 1;
        if (CurrentTour is { } tour && tour.EndsBefore(StepID))
        {
            tour.EndVisit();
            End();
        }
        // What he pressed has opened something.
        else if (CurrentTour != null && _hasSpoken && UIManager.DialogMgr.DialogActive) StandBack();
        else if (StepID < Steps.Count) Begin(Steps[StepID]);
        else End();
    }

    private void Begin(TutorialStep step)
    {
        (_currentStep, _isWide) = (step, App.Graphics.IsWide);
        step.Start(this);
    }

    private void End()
    {
        (Running, Enabled, _hasToured) = (false, false, _hasToured || _playing is { Tour: not null });
        tutPanel.Shade.Strength = 0;
        EngineLog.Info("Tutorial done!");
        blockerPanel?.Object.SetActive(false);
        if (_startsAgain) StartTutorial();
    }
}
