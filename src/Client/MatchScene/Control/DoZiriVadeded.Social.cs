/*
 * Sends the user's stickers and chat through the client, and shows those that arrive. Incoming
 * messages are JSON: ShowChat turns one into a notification, ShowEmote into a sticker that flies
 * over the canvas on its sender's side. Both take their fields through Read, which bounds the
 * length, so a long name or text cannot flood the screen or the log.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Zendria.Client.Foundation;
using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.Ui;
using Zendria.Core.Foundation;
using Zendria.Core.Simulation;
using Zendria.Engine;
using Zendria.Engine.Ui;

namespace Zendria.Client.MatchScene.Control;

// Stickers and chat. What comes from the other side is shown as plain text only.
public sealed partial class DoZiriVadeded
{
    public const int LongestChat = 160;

    private const int LongestName = 40;

    /// <summary>How many stickers and messages the user has sent.</summary>
    public int emotesSent { get; private set; }

    public int chatsSent { get; private set; }

    public void SendEmote(string emoteTag)
    {
        Client.SendEmote(emoteTag);
        // Counted after the call, so a send that throws is not counted.
        emotesSent++;
    }

    public void OnChatShow()
    {
        EngineLog.Info("ON CHAT SHOW");
        chatBoxInput.ClearText(false);
        chatBoxShutter.Show();
        FocusChat();
    }

    public void OnChatHide() => chatBoxShutter.Hide();

    public void OnChatBoxSend()
    {
        var text = chatBoxInput.Text.Trim();
        // Length is measured after trimming: 160 characters are sent, 161 are not. On a refusal
        // the box stays open with its text, so the user can shorten it.
        if (text.Length is 0 or > LongestChat) return;
        Client.SendChatMessage(text);
        chatsSent++;
        // Or a second press would repeat it.
        chatBoxInput.ClearText(false);
        OnChatHide();
    }

    /// <summary>
    /// Selects the field and also clicks it, as if the user had pressed it, so typing can start at
    /// once.
    /// </summary>
    private void FocusChat()
    {
        EventSystem.Of(App).Select(chatBoxInput);
        EventSystem.Click(chatBoxInput.Object);
    }

    private void ShowChat(string message)
    {
        var chat = JsonText.ParseObject(message);
        var (name, text) = (Read(chat, "sender-username", LongestName), Read(chat, "message", LongestChat));
        EngineLog.Info("CHAT RECEIVED: " + text);
        gameAudioSource.PlayOnce(sounds.gameChatReceive);
        UIManager.Notifications.ShowNotification(name, text, icoChat);
    }

    private void ShowEmote(string message)
    {
        // Without a template the sticker is dropped whole, sound and log line included.
        if (flyingEmoTemplate is not { } template) return;
        var emote = JsonText.ParseObject(message);
        var (tag, name, side) = (Read(emote, "emote", LongestName), Read(emote, "sender-username", LongestName), Read(emote, "sender-type", 8));
        var flying = template.Instantiate<FlyingEmoticonController>(myCanvas.Object);
        flying.mySticker = runtimeStickers.Get(tag);
        // An unknown tag, or a sticker without a sheet, shows the picture for unknown ones.
        flying.myIcon?.Texture = flying.mySticker?.AnimationSheet?.Texture ?? emoUnknown;
        flying.myText?.Text = name;
        // Only a sticker from the opposing side makes a sound; spectators hear none.
        if (!SpectatorMode && (side == "home" && !IsHome || side == "away" && !IsAway)) gameAudioSource.PlayOnce(sounds.emoticonReceive);
        EngineLog.Info($"EMOTE [{name}|{side}] : {tag}");
        // On a canvas 1200 wide a home sticker gets x = -400, or 400 when the sides are flipped. A
        // sender of neither side gets 0.
        flying.Transform.LocalPosition = new Vector3(DirectionOf(side) * myCanvas.Size.X / 3, myCanvas.Size.Y / 2.5f, 0);
    }

    // Above the scoreboard of the sender's side.
    private int DirectionOf(string side) => side switch
    {
        "home" => flippedSides ? 1 : -1,
        "away" => flippedSides ? -1 : 1,
        _ => 0,
    };

    /// <summary>
    /// A missing or null key gives an empty string, and a name of 50 characters keeps its first 40.
    /// </summary>
    private static string Read(JObject message, string key, int longest)
    {
        var text = (string?)message[key] ?? "";
        return text.Length <= longest ? text : text[..longest];
    }
}
