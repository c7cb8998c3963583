using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Metagame;
using Zendria.Core.Records.People;

namespace Zendria.Client.FrontEnd.Chat;

/// <summary>The room where all users hear each other. It keeps what was said since the front end was opened.</summary>
public sealed class ChatPanel : PushedPanel
{
    public const int CHAT_MAX_LINES = 30;

    private readonly string[] _chatLines = new string[CHAT_MAX_LINES];
    private int _chatLineID;
    private int _scrollCountdown;

    public Label lblChatDisplay => View.Display;

    public override bool IsBackgroundListener => true;

    public ScrollView scrChatView => View.Scroller;

    public InputField txtChatInput => View.Input;

    /// <summary>So far there is only one room, whatever its name.</summary>
    public string currentRoom { get; } = "";

    private ChatView View => field ??= new(Object, OnChatSend);

    public override void FullyShown() => txtChatInput.KeepTyping();

    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        if (args.type != MasterClient.ClientEventType.ChatMessage) return false;
        PushChatMessage($"[{args.message}] {LocMan.TranslateChat((args.data as VorizaChatMessage)?.Message)}");
        return true;
    }

    public void OnChatSend()
    {
        if (IUserSession.Current is not { } session || txtChatInput.Text is not { Length: > 0 } text) return;
        session.SendChatMessage(currentRoom, text, static response =>
        {
            if (!response.success) ConversationController.TellUnsent();
        });
        txtChatInput.Text = "";
        txtChatInput.KeepTyping();
    }

    protected override void InternalAwake() => View.Back.Clicked += OnBack;

    // The text is laid out a little after it has changed.
    protected override void OnFrame()
    {
        if (View.Fit()) _scrollCountdown = 2;
        if (_scrollCountdown > 0 && --_scrollCountdown == 0) scrChatView.VerticalPosition = 0;
    }

    private void PushChatMessage(string line)
    {
        if (_chatLineID < CHAT_MAX_LINES) _chatLineID++;
        else Array.Copy(_chatLines, 1, _chatLines, 0, CHAT_MAX_LINES - 1);
        _chatLines[_chatLineID - 1] = line;
        View.Show("\n" + string.Join('\n', _chatLines, 0, _chatLineID));
        scrChatView.VerticalPosition = 0;
        _scrollCountdown = 2;
    }
}
