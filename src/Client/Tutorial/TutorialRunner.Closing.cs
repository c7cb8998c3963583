/*
 * Passes the bubble's hiding and closing on to the current step through MessageHidden; where the
 * script wants confirmation, only a yes closes, and then cancel mode begins at the first of Steps.
 */
namespace Zendria.Client.Tutorial;

// What the message panel tells: it has gone, or the user wants out.
public sealed partial class TutorialRunner
{
    internal void OnNext() => _currentStep?.MessageHidden(this);

    internal void OnOtherHide() => _currentStep?.MessageHidden(this);

    internal void OnClose()
    {
        if (_currentStep is not { } step) return;
        if (Script is { confirmCancel: true }) UIManager.DialogMgr.ShowQuestionBox(LocMan.Get("TUT_CANCEL_QUESTION"), OnCancelConfirm);
        else step.MessageHidden(this);
    }

    private void OnCancelConfirm(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        if (result != DialogManager.DialogResult.Yes) return;
        // DoClose marks this hide as a close, so OnFullyHidden won't report it: the step is told
        // below.
        tutPanel.DoClose();
        (_cancelMode, StepID) = (true, 0);
        _currentStep?.MessageHidden(this);
        if (Steps is [var first, ..]) Begin(first);
    }
}
