namespace Zendria.Client.Ui;

public sealed partial class DialogManager
{
    public void OnMessageBoxOK() => Answer(DialogResult.OK);

    public void OnQuestionBoxYes() => Answer(DialogResult.Yes);

    public void OnQuestionBoxNo() => Answer(DialogResult.No);

    public void OnSpinnerBoxCancel() => Answer(DialogResult.Cancel);

    public void OnRequestAccept() => Answer(DialogResult.Accept);

    public void OnRequestReject() => Answer(DialogResult.Reject);

    public void OnRequestCancel() => Answer(DialogResult.Cancel);

    public void OnReplySend() => Answer(DialogResult.Send, TypedText);

    public void OnReplyCancel() => Answer(DialogResult.Cancel);

    public void OnInputOK() => Answer(DialogResult.OK, TypedText);

    public void OnInputCancel() => Answer(DialogResult.Cancel);

    /// <summary>The key that leads back closes the shown box, unless it has only just come.</summary>
    /// <returns>False if there is none, and the key means something else.</returns>
    public bool GoBack()
    {
        if (!DialogActive) return false;
        if (CurrentBox is not { IsNew: false }) return true;
        // Whoever waits for an opponent doesn't want him any more.
        if (_currentDialog is { Type: DialogType.Spinner, Button1.Length: > 0 }) OnSpinnerBoxCancel();
        else if (_currentDialog is { Type: DialogType.Question }) OnQuestionBoxNo();
        else CancelDialog(ActiveDialogUID);
        return true;
    }

    /// <summary>Closes the shown box, or drops a waiting one without a word to its handler.</summary>
    public bool CancelDialog(int uid)
    {
        if (uid != ActiveDialogUID || _currentDialog is null) return _dialogQueue.RemoveAll(entry => entry.UID == uid) > 0;
        _wasReleased |= _currentDialog is { Type: DialogType.Spinner, IsAnswered: false };
        Answer(DialogResult.TimeOut);
        return true;
    }

    /// <summary>Presses the button that agrees. Returns false if nobody heard of it.</summary>
    public bool ConfirmDialog(int uid)
    {
        if (_currentDialog is not { IsAnswered: false } dialog || dialog.UID != uid) return false;
        if (dialog.Type == DialogType.Spinner)
        {
            StartFadingOut(dialog);
            return false;
        }
        Confirm(dialog.Type);
        return dialog.ResultHandler is not null;
    }

    public void CancelAll()
    {
        _dialogQueue.Clear();
        CancelDialog(ActiveDialogUID);
    }

    private void Confirm(DialogType type)
    {
        switch (type)
        {
            case DialogType.Message: OnMessageBoxOK(); break;
            case DialogType.Question: OnQuestionBoxYes(); break;
            case DialogType.Request: OnRequestAccept(); break;
            case DialogType.MessageReply: OnReplySend(); break;
            case DialogType.InputBox: OnInputOK(); break;
        }
    }

    // The handler runs while the box still counts as active; the box closes even if the handler fails.
    private void Answer(DialogResult result, string? text = null)
    {
        if (_currentDialog is not { IsAnswered: false } dialog) return;
        dialog.IsAnswered = true;
        // The handler may send the keys elsewhere.
        Events.Modal = null;
        try
        {
            dialog.ResultHandler?.Invoke(dialog.DialogID, result, dialog.ForwardedData, text);
        }
        finally
        {
            StartFadingOut(dialog);
        }
    }

    private void StartFadingOut(DialogEntry dialog)
    {
        dialog.IsAnswered = true;
        Events.Modal = null;
        _firstFrame = !_fadingIn && !_fadingOut;
        // Whoever has opened it only half way goes back from there.
        (_fadingIn, _fadingOut) = (false, true);
    }
}
