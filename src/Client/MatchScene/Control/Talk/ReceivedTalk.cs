using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.Stickers;
using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control.Talk;

/// <summary>Shows what the match's people say to each other.</summary>
internal sealed class ReceivedTalk(AudioSource voice, GameSoundContainer sounds)
{
    // Where a sticker flies: shares of the canvas, from its middle. After the match that is between the statistics and a question.
    private const float AboveScoreboard = 0.4f, BelowResult = -0.118f;

    public void ShowChat(string json, Sprite? icon)
    {
        var message = TalkMessage.Parse(json);
        EngineLog.Info("CHAT RECEIVED: " + message.Text);
        voice.PlayOnce(sounds.gameChatReceive);
        UIManager.Notifications.ShowNotification(message.Sender, message.Text, icon);
    }

    /// <param name="template">Of a sticker that flies in.</param>
    /// <param name="unknown">Stands for a sticker that this version of the game doesn't have.</param>
    /// <param name="homeDirection">Where the home side's scoreboard is: -1 left, 1 right.</param>
    public void ShowSticker(string json, Template template, Canvas canvas, RuntimeStickers stickers, Texture? unknown, int homeDirection)
    {
        var (name, side, _, tag) = TalkMessage.Parse(json);
        var flying = template.Instantiate<FlyingEmoticonController>(canvas.Object);
        flying.mySticker = stickers.Get(tag);
        flying.myIcon?.Texture = flying.mySticker?.AnimationSheet?.Texture ?? unknown;
        flying.myText?.Text = name;
        if (IsFromOther(side)) voice.PlayOnce(sounds.emoticonReceive);
        EngineLog.Info($"EMOTE [{name}|{side}] : {tag}");
        // On the sender's side.
        var direction = side switch { "home" => homeDirection, "away" => -homeDirection, _ => 0 };
        var height = DoZiriVadeded.State < MatchState.MatchOver ? AboveScoreboard : BelowResult;
        flying.Transform.LocalPosition = new Vector3(direction * canvas.Size.X / 3, height * canvas.Size.Y, 0);
    }

    private static bool IsFromOther(string side) =>
        !DoZiriVadeded.SpectatorMode && (side == "home" && !DoZiriVadeded.IsHome || side == "away" && !DoZiriVadeded.IsAway);
}
