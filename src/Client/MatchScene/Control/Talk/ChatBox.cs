using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.MatchScene.Control.Talk;

/// <summary>Where the user writes to the other side.</summary>
internal sealed class ChatBox(Shutter shutter, InputField input)
{
    public const int LongestText = 160;

    public bool IsOpen => shutter.IsOpen;

    /// <summary>How many messages the user has sent.</summary>
    public int Sent { get; private set; }

    public void Show()
    {
        EngineLog.Info("ON CHAT SHOW");
        input.ClearText(false);
        shutter.Show();
        Focus();
    }

    public void Hide() => shutter.Hide();

    public void Focus()
    {
        EventSystem.Of(input.App).Select(input);
        input.Focus();
    }

    /// <summary>Takes the keys back from everything but the box's own buttons.</summary>
    public void KeepKeys()
    {
        if (EventSystem.Of(input.App).Selected?.Object.Parent != input.Object.Parent) Focus();
    }

    public void Send(GenericNetworkClient client)
    {
        var text = input.Text.Trim();
        if (text.Length is 0 or > LongestText)
        {
            // He goes on typing.
            Focus();
            return;
        }
        client.SendChatMessage(text);
        Sent++;
        // Or a second press would repeat it.
        input.ClearText(false);
        Hide();
    }
}
