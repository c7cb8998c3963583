using Zendria.Client.Backend;

namespace Zendria.Client.Ui;

public sealed partial class DialogManager
{
    private int _dialogUID;

    public int ShowMessageBox(string message) => ShowMessageBox(message, LocMan.Get("DLG_OK"));

    public int ShowMessageBox(
        string message, string buttonText, DialogResultHandler? resultHandler = null, int dialogID = 0, float timeout = 0, object? forwardedData = null) =>
        Enqueue(new DialogEntry(DialogType.Message, message) { Button1 = buttonText }, resultHandler, dialogID, timeout, forwardedData);

    /// <summary>Shows what the user has got above the message.</summary>
    /// <param name="message">What to say of it.</param>
    /// <param name="buttonText">Closes the box.</param>
    /// <param name="dressEmblem">Draws it.</param>
    public int ShowPrizeBox(string message, string buttonText, Action<Image> dressEmblem) =>
        Enqueue(new DialogEntry(DialogType.Message, message) { Button1 = buttonText, DressEmblem = dressEmblem }, null, 0, 0, null);

    /// <summary>In a wide window the message stands at the upper left: what it speaks of is in the middle.</summary>
    public int ShowMessageAside(string message, string buttonText, DialogResultHandler resultHandler) =>
        Enqueue(new DialogEntry(DialogType.Message, message) { Button1 = buttonText, StandsAside = true }, resultHandler, 0, 0, null);

    /// <summary>A question after which nothing happens unless the user agrees.</summary>
    public int Ask(string message, Action agreed) => ShowQuestionBox(message, IfYes(agreed));

    /// <inheritdoc cref="ShowRiskyQuestion"/>
    public int AskRisky(string message, Action agreed) => ShowRiskyQuestion(message, IfYes(agreed));

    /// <summary>A question that is safer to deny.</summary>
    public int ShowRiskyQuestion(string message, DialogResultHandler resultHandler) => Enqueue(
        new DialogEntry(DialogType.Question, message) { Button1 = LocMan.Get("DLG_YES"), Button2 = LocMan.Get("DLG_NO"), IsRisky = true }, resultHandler, 0, 0, null);

    /// <summary>Somebody else asks, while the user's keys are busy with something of his own.</summary>
    public int ShowOthersQuestion(string message, string noText, DialogResultHandler resultHandler, object? forwardedData = null) => Enqueue(
        new DialogEntry(DialogType.Question, message) { Button1 = LocMan.Get("DLG_YES"), Button2 = noText, ComesByItself = true }, resultHandler, 0, 0, forwardedData);

    public int ShowQuestionBox(string message, DialogResultHandler? resultHandler, int dialogID = 0) =>
        ShowQuestionBox(message, LocMan.Get("DLG_YES"), LocMan.Get("DLG_NO"), resultHandler, dialogID);

    public int ShowQuestionBox(
        string message, string yesText, string noText, DialogResultHandler? resultHandler, int dialogID = 0, float timeout = 0, object? forwardedData = null) =>
        Enqueue(new DialogEntry(DialogType.Question, message) { Button1 = yesText, Button2 = noText }, resultHandler, dialogID, timeout, forwardedData);

    /// <summary>Without a cancel text the box has no button.</summary>
    public int ShowSpinnerBox(
        string message, string cancelText = "", DialogResultHandler? resultHandler = null, int dialogID = 0, float timeout = 0, object? forwardedData = null) =>
        Enqueue(new DialogEntry(DialogType.Spinner, message) { Button1 = cancelText }, resultHandler, dialogID, timeout, forwardedData);

    /// <summary>Shows that a reply is awaited, unless it comes at once. The box goes before the handler hears the reply; all others stay.</summary>
    /// <param name="message">What is being done.</param>
    /// <param name="handler">Hears the reply.</param>
    /// <param name="dressEmblem">Shows what is on its way in place of the rolling ball.</param>
    public VorizaRequest.ResponseHandler AwaitReply(string message, VorizaRequest.ResponseHandler handler, Action<Image>? dressEmblem = null)
    {
        var waiting = Enqueue(new DialogEntry(DialogType.Spinner, message) { DressEmblem = dressEmblem, Delay = Patience }, null, 0, 0, null);
        return response =>
        {
            CancelDialog(waiting);
            handler(response);
        };
    }

    public int ShowRequestBox(string message, string acceptText, string rejectText, DialogResultHandler? resultHandler, object? forwardedData = null) =>
        ShowRequestBox(message, acceptText, rejectText, resultHandler, 0, 0, forwardedData);

    public int ShowRequestBox(
        string message, string acceptText, string rejectText, DialogResultHandler? resultHandler, int dialogID, float timeout, object? forwardedData) =>
        Enqueue(new DialogEntry(DialogType.Request, message) { Button1 = acceptText, Button2 = rejectText }, resultHandler, dialogID, timeout, forwardedData);

    public int ShowReplyBox(
        string title, string message, string sendText, DialogResultHandler? resultHandler, int dialogID = 0, float timeout = 0, object? forwardedData = null) =>
        Enqueue(new DialogEntry(DialogType.MessageReply, message) { Title = title, Button1 = sendText }, resultHandler, dialogID, timeout, forwardedData);

    public int ShowInputBox(
        string message, string okText, DialogResultHandler? resultHandler, int dialogID = 0, float timeout = 0, object? forwardedData = null) =>
        ShowInputBox(message, okText, "", resultHandler, dialogID, timeout, forwardedData);

    public int ShowInputBox(
        string message, string okText, string defaultText, DialogResultHandler? resultHandler, int dialogID = 0, float timeout = 0, object? forwardedData = null) =>
        Enqueue(new DialogEntry(DialogType.InputBox, message) { Button1 = okText, FieldText = defaultText }, resultHandler, dialogID, timeout, forwardedData);

    private static DialogResultHandler IfYes(Action agreed) => (_, result, _, _) =>
    {
        if (result == DialogResult.Yes) agreed();
    };

    private int Enqueue(DialogEntry entry, DialogResultHandler? resultHandler, int dialogID, float timeout, object? forwardedData)
    {
        _dialogQueue.Add(entry with
        {
            UID = ++_dialogUID, ResultHandler = resultHandler, DialogID = dialogID, AutoClose = timeout, ForwardedData = forwardedData,
        });
        return _dialogUID;
    }
}
