namespace Zendria.Client.MatchNetwork.Client;

public abstract partial class GenericNetworkClient
{
    private readonly Dictionary<string, int> _stickerCounts = [];

    public Answer HomePenaltyResponse { get; set; }

    public Answer AwayPenaltyResponse { get; set; }

    public Answer HomeRematchResponse { get; set; }

    public Answer AwayRematchResponse { get; set; }

    public (Answer Own, Answer Others) PenaltyResponses => IsHome ? (HomePenaltyResponse, AwayPenaltyResponse) : (AwayPenaltyResponse, HomePenaltyResponse);

    public (Answer Own, Answer Others) RematchResponses => IsHome ? (HomeRematchResponse, AwayRematchResponse) : (AwayRematchResponse, HomeRematchResponse);

    /// <summary>Then he counts as refusing all that is offered, though he hasn't said so.</summary>
    public bool HasOpponentLeft { get; set; }

    /// <summary>After a draw his time has run out: he hasn't said no.</summary>
    public bool IsOpponentLate { get; set; }

    /// <summary>The two have played each other so often that there is no rematch, though nobody has refused it.</summary>
    public bool IsLastMeeting { get; set; }

    /// <summary>What the opponent's no to a rematch means: the key of a text.</summary>
    public string RematchRefusal => HasOpponentLeft ? "POST_REMATCH_GONE" : IsLastMeeting ? "POST_REMATCH_LAST" : "POST_OTHER_PLAYER_SAID_NO";

    /// <summary>Until when a rematch can be agreed, in UTC.</summary>
    public DateTime RematchDeadline { get; set; }

    /// <summary>How many of each emote sticker the user has.</summary>
    public IReadOnlyDictionary<string, int> StickerCounts => _stickerCounts;

    public void SetStickerCounts(IReadOnlyDictionary<string, int> counts)
    {
        _stickerCounts.Clear();
        foreach (var (tag, count) in counts) _stickerCounts.Add(tag, count);
        InternalLog($"Got {counts.Count} kind(s) of stickers for this match.");
    }

    /// <summary>One less of a counted sticker.</summary>
    protected void UseSticker(string tag)
    {
        if (_stickerCounts.GetValueOrDefault(tag) > 0) _stickerCounts[tag]--;
    }

    public void SendChatMessage(string text)
    {
        InternalLog("[CHAT >] " + text);
        InternalSendChat(text);
        Bot?.OnChatSend(text);
    }

    public void SendEmote(string tag)
    {
        InternalLog("[EMOTE >] " + tag);
        InternalSendEmote(tag);
        Bot?.OnEmoteSend(tag);
    }

    public void RespondToPenaltyShootout(bool yes)
    {
        InternalRespondToPenaltyShootout(yes);
        Bot?.OnPenaltyResponse(yes);
    }

    public void RespondToRematch(bool yes)
    {
        InternalRespondToRematch(yes);
        Bot?.OnRematchResponse(yes);
    }
}
