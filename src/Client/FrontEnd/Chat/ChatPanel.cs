using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Metagame;
using Zendria.Core.Records.People;

namespace Zendria.Client.FrontEnd.Chat;

/// <summary>The room where all users hear each other. It shows what was said since the user has logged in, also while he was elsewhere.</summary>
public sealed class ChatPanel : PushedPanel
{
    // They come back into the field one by one.
    private readonly Queue<string> _unsent = [];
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
        ShowTalk();
        return true;
    }

    public void OnChatSend()
    {
        if (IUserSession.Current is not { } session || txtChatInput.Text is not { Length: > 0 } text) return;
        session.SendChatMessage(currentRoom, text, response =>
        {
            if (response.success) return;
            _unsent.Enqueue(text);
            ConversationController.TellUnsent(txtChatInput);
        });
        txtChatInput.Text = "";
        txtChatInput.KeepTyping();
    }

    protected override void InternalAwake()
    {
        View.Back.Clicked += OnBack;
        if (StaticData.RoomTalk.Count > 0) ShowTalk();
    }

    // The text is laid out a little after it has changed.
    protected override void OnFrame()
    {
        if (txtChatInput.Text.Length == 0 && _unsent.TryDequeue(out var unsent)) txtChatInput.Text = unsent;
        if (View.Fit()) _scrollCountdown = 2;
        if (_scrollCountdown > 0 && --_scrollCountdown == 0) scrChatView.VerticalPosition = 0;
    }

    private void ShowTalk()
    {
        View.Show(string.Concat(StaticData.RoomTalk.Select(static line => $"\n[{line.message}] {LocMan.TranslateChat((line.data as VorizaChatMessage)?.Message)}")));
        scrChatView.VerticalPosition = 0;
        _scrollCountdown = 2;
    }
}
