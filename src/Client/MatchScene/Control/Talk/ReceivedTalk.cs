using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.Stickers;
using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control.Talk;

/// <summary>Shows what the match's people say to each other.</summary>
internal sealed class ReceivedTalk(AudioSource voice, GameSoundContainer sounds)
{
    // Where a sticker flies, from the middle of its sender's scoreboard. A tall window has no room beside that one: there it is below it, and after
    // the match between the statistics and a question.
    private const float Beside = 212, Below = -134, BelowStatistics = -546, AboveStatistics = 18;

    /// <summary>Of a sticker that has its sender's name under it, in that narrow gap.</summary>
    private const float ScaleBelowStatistics = 0.85f;

    /// <summary>For a line, which can't be read again anywhere: whoever plans a turn looks up late.</summary>
    private const float LeastSeconds = 6, SecondsPerLetter = 0.1f;

    public void ShowChat(string json, Sprite? icon)
    {
        var message = TalkMessage.Parse(json);
        EngineLog.Info("CHAT RECEIVED: " + message.Text);
        voice.PlayOnce(sounds.gameChatReceive);
        var board = BoardOf(message.Side);
        // In a match on this machine nobody has a name.
        var name = message.Sender.Length > 0 ? message.Sender : board?.teamName.Text ?? "";
        // Many may call from the stands, one after the other.
        var text = IsFromOther(message.Side) ? LocMan.TranslateChat(message.Text) : message.Text;
        var time = board is null ? 0 : Math.Max(LeastSeconds, SecondsPerLetter * text.Length);
        UIManager.Notifications.ShowNotification(name, text, icon, timeout: time, isOnLeft: board is { leftAlign: true });
    }

    /// <param name="template">Of a sticker that flies in.</param>
    /// <param name="unknown">Stands for a sticker that this version of the game doesn't have.</param>
    public void ShowSticker(string json, Template template, Canvas canvas, RuntimeStickers stickers, Texture? unknown)
    {
        var (name, side, _, tag) = TalkMessage.Parse(json);
        var board = BoardOf(side);
        var flying = template.Instantiate<FlyingEmoticonController>(board?.Object ?? canvas.Object);
        flying.mySticker = stickers.Get(tag);
        flying.myIcon?.Texture = flying.mySticker?.AnimationSheet?.Texture ?? unknown;
        flying.myText?.Text = name;
        if (IsFromOther(side)) voice.PlayOnce(sounds.emoticonReceive);
        EngineLog.Info($"EMOTE [{name}|{side}] : {tag}");
        if (board == null) return;
        var isWide = canvas.App.Graphics.IsWide;
        flying.Object.Rect.AnchoredPosition = FindPlace(board, isWide);
        if (!isWide && IsOver) flying.totalScale = ScaleBelowStatistics;
    }

    private static bool IsOver => MatchDirector.State >= MatchState.MatchOver;

    private static TeamSemaphoreController? BoardOf(string side) => side switch
    {
        "home" => MatchDirector.Current.HomeSemaphore,
        "away" => MatchDirector.Current.AwaySemaphore,
        _ => null,
    };

    private static Vector2 FindPlace(TeamSemaphoreController board, bool isWide)
    {
        if (!isWide) return new Vector2(0, IsOver ? BelowStatistics : Below);
        // The statistics stand at the left edge, with a gap above them where the clock was.
        return IsOver ? new Vector2(Beside, AboveStatistics) : new Vector2(board.leftAlign ? -Beside : Beside, 0);
    }

    private static bool IsFromOther(string side) =>
        !MatchDirector.SpectatorMode && (side == "home" && !MatchDirector.IsHome || side == "away" && !MatchDirector.IsAway);
}
