namespace Zendria.Client.Ui;

public sealed partial class DialogManager
{
    public enum DialogType
    {
        None = 0,
        Message = 1,
        Question = 2,
        Spinner = 3,
        Request = 4,
        MessageReply = 5,
        InputBox = 6,
    }

    public enum DialogResult
    {
        None = 0,
        OK = 1,
        Yes = 2,
        No = 3,
        Cancel = 4,
        Accept = 5,
        Reject = 6,
        Send = 7,

        /// <summary>Every end but a button: the time-out, a cancel by code, and the Back key where it neither cancels nor says no.</summary>
        TimeOut = 8,
    }

    /// <param name="dialogID">The caller's tag.</param>
    /// <param name="result">What the player chose.</param>
    /// <param name="forwardedData">The caller's data.</param>
    /// <param name="resultData">The typed text, if the box has a field.</param>
    public delegate void DialogResultHandler(int dialogID, DialogResult result, object? forwardedData, object? resultData);
}
