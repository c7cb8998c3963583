namespace Zendria.Client.Ui;

public sealed partial class UIManager
{
    private const int FramesBeforeShowing = 3;

    private int _switchCountdown = -1;

    /// <summary>1 from a layer to a deeper one, -1 the other way, 0 on one layer.</summary>
    private int _switchDirection;

    /// <summary>On one layer: 1 to a higher tab index, -1 to a lower one.</summary>
    private int _slideDirection;

    /// <summary>A screen saves what was edited when it is left. To be called where no other one follows.</summary>
    private void SaveEdits() => CurrentPanel?.Tell(static screen => screen.PrepareToHide());

    private void Leave(ManagedPanel current, ManagedPanel? next)
    {
        // The new target just takes the place of the one that waited.
        var leaving = IsLeaving(current);
        if (!leaving)
        {
            PreviousPanel = current;
            _deniedSwitch = null;
            tutorialRunner.LeaveScreen();
            // The key that leads back would also take back what is being typed.
            current.Tell(static screen =>
            {
                foreach (var field in screen.Object.GetComponentsInChildren<InputField>()) field.EndEditing();
            });
            current.Tell(static screen => screen.PrepareToHide());
        }
        if (next is null)
        {
            EngineLog.Info("Next panel is not available, just fade out");
            if (!leaving) current.Tab.FadeOut();
            return;
        }
        if (next.Tab.tabLayer > 0) tabSwitcher?.Hide();
        if (next.UsesBackground) backShutter?.Show();
        _switchDirection = next.Tab.tabLayer.CompareTo(current.Tab.tabLayer);
        _slideDirection = next.Tab.tabIndex.CompareTo(current.Tab.tabIndex);
        if (leaving) return;
        StartTransitionalItems();
        Hide(current);
    }

    private void Hide(ManagedPanel current)
    {
        switch (_switchDirection, _slideDirection)
        {
            case ( < 0, _): current.Tab.ZoomInHide(); break;
            case ( > 0, _): current.Tab.ZoomOutHide(); break;
            case (_, > 0): current.Tab.SlideOutToLeft(); break;
            case (_, < 0): current.Tab.SlideOutToRight(); break;
            default:
                current.Object.SetActive(false);
                current.Tell(static screen => screen.FullyHidden());
                ShowNextPanel(instant: false);
                break;
        }
    }

    /// <summary>Shows the screen that waits, some frames after the current one has gone.</summary>
    private void ShowNextPanelInTime()
    {
        // While the game closes, its session has gone already.
        if (StaticData.killingTime || SwitchToWaiting() || _queuedPanel is null) return;
        if (CurrentPanel is null) ShowNextPanel(instant: false);
        else if (!CurrentPanel.Tab.Animating)
        {
            if (_switchCountdown <= 0) _switchCountdown = FramesBeforeShowing;
            else if (--_switchCountdown == 0) ShowNextPanel(instant: false);
        }
    }

    private void ShowNextPanel(bool instant)
    {
        if (_queuedPanel is { } frame) Hold(() => Show(frame, instant));
    }

    private void Show(PanelStackFrame frame, bool instant)
    {
        var screen = frame.Panel;
        ShowTabBar(screen.Tab.tabLayer, instant);
        if (_panelStack.Count == 0) _panelStack.Add(frame);
        else _panelStack[^1] = frame;
        tutorialRunner.EnterScreen();
        screen.Tell(next => next.PrepareToShow(_queuedSwitch, frame.Data ?? s_emptyData));
        if (instant) ShowAtOnce(screen);
        else Enter(screen);
        ShowBackground(screen.UsesBackground, instant);
        CurrentPanel = screen;
        tabSwitcher?.UpdateLights();
        _queuedPanel = null;
    }

    // Before an animated switch it was shown already, behind the screen that leaves.
    private void ShowBackground(bool isUsed, bool instant)
    {
        if (!isUsed && instant) backShutter?.InstantHide();
        else if (!isUsed) backShutter?.Hide();
        else if (instant) backShutter?.InstantShow();
    }

    private void ShowTabBar(int layer, bool instant)
    {
        if (layer == 0 && instant) tabSwitcher?.InstantShow();
        else if (layer == 0) tabSwitcher?.Show();
        else if (instant) tabSwitcher?.InstantHide();
    }

    private void Enter(ManagedPanel screen)
    {
        var tab = screen.Tab;
        switch (_switchDirection, _slideDirection)
        {
            case ( < 0, _):
                tab.ZoomInShow();
                if (!tab.muteTransitions) guiAudio?.PlayOnce(Sounds.SubmenuClose);
                break;
            case ( > 0, _):
                tab.ZoomOutShow();
                if (!tab.muteTransitions) guiAudio?.PlayOnce(Sounds.SubmenuOpen);
                break;
            case (_, > 0): tab.SlideInFromRight(); break;
            case (_, < 0): tab.SlideInFromLeft(); break;
            default: ShowAtOnce(screen); break;
        }
    }

    // An earlier transition may have left the screen transparent.
    private static void ShowAtOnce(ManagedPanel screen)
    {
        screen.Object.SetActive(true);
        screen.Tab.ResetTransform();
        screen.Tell(static shown => shown.FullyShown());
    }
}
