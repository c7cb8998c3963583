/*
 * Moves the element between hidden and shown, and pulses it. Show, Hide and Pulse set flags and
 * wake the component; OnFrame then carries the phase towards 1 or 0 and lets the component rest
 * once nothing is pending. The instant variants jump to the end and raise both events of their
 * direction. While responds is false, showing and hiding do nothing, but a pulse still runs.
 */
namespace Zendria.Client.Ui;

public sealed partial class Shutter
{
    public void Show()
    {
        if (!responds) return;
        Object.SetActive(true);
        // An element already in motion turns round at its present phase without a pause.
        Wake(pausesFirst: !IsTransitioning);
        (_opening, _closing, IsOpen) = (true, false, true);
        startedShowing?.Invoke();
    }

    public void Hide()
    {
        if (!responds) return;
        Wake(pausesFirst: !IsTransitioning);
        // Let go at the start of hiding, so that an element on its way out takes no more presses.
        CatchPointer(false);
        _opening = false;
        _closing = Object.ActiveInHierarchy;
        // An inactive element gets no frames to close in, so its phase drops to 0 at once.
        if (!_closing)
        {
            _phase = 0;
            ApplyPose();
        }
        startedHiding?.Invoke();
    }

    public void InstantShow()
    {
        if (!responds) return;
        CheckInit();
        Object.SetActive(true);
        CatchPointer(shouldBlockRaycasts);
        Settle(1);
        IsOpen = true;
        startedShowing?.Invoke();
        fullyShown?.Invoke();
    }

    public void InstantHide()
    {
        if (!responds) return;
        CheckInit();
        CatchPointer(false);
        Settle(0);
        Object.SetActive(false);
        IsOpen = false;
        startedHiding?.Invoke();
        fullyHidden?.Invoke();
    }

    /// <summary>Hides the element after some seconds of real time.</summary>
    public void HideIn(float seconds)
    {
        if (!responds) return;
        Wake(pausesFirst: true);
        (_timerStart, _delay, _timedHide) = (App.Clock.RealTime, seconds, true);
    }

    public void Pulse()
    {
        Wake(pausesFirst: !IsTransitioning);
        (_pulsePhase, _pulsing, _lastPulse) = (0, true, App.Clock.RealTime);
    }

    protected override void OnFrame()
    {
        var now = App.Clock.RealTime;
        if (pulsePeriod > 0 && periodicPulse && now - _lastPulse > pulsePeriod) Pulse();
        if (_pulsing) AdvancePulse();
        // The first frame after waking moves nothing, since its delta also covers time from before
        // the call.
        if (_firstFrame)
        {
            _firstFrame = false;
            return;
        }
        if (_opening) Open();
        else if (_closing) Close();
        else ApplyPose();
        // Hide sets _closing before the check for rest below, which keeps the component awake to
        // finish closing.
        if (_timedHide && now - _timerStart >= _delay)
        {
            _timedHide = false;
            Hide();
        }
        RestIfIdle();
    }

    private void Open()
    {
        // At a speed of 3, a frame of 1/60 second adds 0.05: about 20 frames from hidden to shown.
        _phase = Math.Min(1, _phase + App.Clock.Delta * speed);
        if (_phase >= 1)
        {
            _opening = false;
            CatchPointer(shouldBlockRaycasts);
        }
        ApplyPose();
        // Raised last, when flag and pose are final, so a handler may call Hide at once.
        if (!_opening) fullyShown?.Invoke();
    }

    private void Close()
    {
        _phase = Math.Max(0, _phase - App.Clock.Delta * speed);
        if (_phase <= 0)
        {
            _closing = false;
            Object.SetActive(false);
        }
        ApplyPose();
        if (_closing) return;
        IsOpen = false;
        fullyHidden?.Invoke();
    }

    private void AdvancePulse()
    {
        _pulsePhase += App.Clock.Delta / pulseLength;
        if (_pulsePhase >= 1) (_pulsePhase, _pulsing) = (0, false);
    }

    private void Wake(bool pausesFirst)
    {
        // Has to come before any motion: it sets the phase from initialShown and would otherwise
        // overwrite it later.
        CheckInit();
        Enabled = true;
        _firstFrame = pausesFirst;
    }

    /// <summary>
    /// Ends a transition at the given phase. A pulse or a HideIn timer stays pending.
    /// </summary>
    private void Settle(float phase)
    {
        _phase = phase;
        _opening = false;
        _closing = false;
        _firstFrame = false;
        _cgroup?.Alpha = phase;
        if ((animateWidth || animateHeight) && _myTransform is { } rect) rect.LocalScale = new Vector3(phase * overallScale);
    }

    private void CatchPointer(bool catches)
    {
        _cgroup?.CatchesPointer = catches;
    }
}
