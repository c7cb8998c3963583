/*
 * Carries out single deeds when asked, by pressing what the screen shows at that moment. Ask
 * either sets a flag that Live acts on later or hands the deed to Does, whose methods return false
 * when the screen doesn't fit; Ask then returns an empty text and the deed can be asked again.
 * Some deeds need several asks, as the first only opens the right screen or box. Live has to run
 * in between: it keeps _reader and _box current, on which Sees relies, and it answers the question
 * that leaving brings up.
 */
using System.Globalization;
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Chat;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Leagues;
using Zendria.Client.FrontEnd.Matchmaking;
using Zendria.Client.FrontEnd.PostMatch;
using Zendria.Client.MatchScene.Control;

namespace Zendria.Support.Lines;

// What he does because the evening's plan says so: always by what the screen offers him.
internal sealed partial class EveningUser
{
    /// <returns>Empty while the moment doesn't fit.</returns>
    public string Ask(string deed, string text)
    {
        if (Hub is null || StaticData.killingTime) return "";
        switch (deed)
        {
            case "books": return Books();
            case "read": return TalksToFriend() ? "done" : "";
            case "tired" when UIManager.Fader.IsAnimating: return "";
            case "tired": _isTired = true; return "done";
            // Play holds the turn back while more seconds than this are left: with 20 it waits at
            // 25 and submits at 20. Outside TurnStaging Play forgets the number, so it has to be
            // asked during the turn it is for.
            case "end turn": _endsTurnAt = int.Parse(text, CultureInfo.InvariantCulture); return "done";
            // Stays wanted from turn to turn until UsePowerup finds a player whose order allows
            // one.
            case "power-up": _wantsPowerup = true; return "done";
        }
        if (UIManager.Fader.IsAnimating || !Does(deed, text)) return "";
        // Told only once it has worked. Answers are left out because Do has already told them in
        // more detail, such as "yes to penalties".
        if (deed is not ("yes" or "no")) tell("does", $"{deed} {text}".TrimEnd());
        return "done";
    }

    /// <summary>
    /// False means that he can be asked again. An unlisted deed throws, and so does a search whose
    /// text is no whole number.
    /// </summary>
    private bool Does(string deed, string text) => deed switch
    {
        "search" => Search(int.Parse(text, CultureInfo.InvariantCulture)),
        "league" => PlayInLeague(),
        "yes" or "no" => Answer(deed == "yes"),
        "call off" => CallOff(),
        "leave" => Leave(),
        "close" => Close(),
        "shut down" => ShutDown(),
        "say" => Say(text),
        "sticker" => ShowSticker(text),
        "write" => Write(text),
        "invite" => Invite(),
        _ => throw new ArgumentException($"Nobody can {deed}.", nameof(deed)),
    };

    private bool Search(int arena)
    {
        if (Place != "play" || !PlayPanel.canStartArena || UIManager.DialogMgr.HasDialogs || StaticData.masterClient is not { HasActiveMatchClient: false }) return false;
        var cards = UIManager.FindPanel<PlayPanel>("play")!.arenaCarousel;
        // The first card is for friends.
        ((ArenaItem)cards.ItemControllers[arena + 1]).OnPlayClick();
        // The click counts only if it has cleared canStartArena, which had to be true above.
        return !PlayPanel.canStartArena;
    }

    /// <summary>
    /// Takes at least two asks from the play screen: the first opens the first of his leagues and
    /// returns false, a later one finds that panel at rest and presses play.
    /// </summary>
    private bool PlayInLeague()
    {
        if (UIManager.DialogMgr.HasDialogs || Hub is not { CurrentPanel: { Tab.Animating: false } screen }) return false;
        if (screen is LeagueDetailsPanel league)
        {
            league.OnPlayNow();
            return true;
        }
        if (Place == "play" && StaticData.masterClient?.PrivateLeagues.MyLeagues is [var mine, ..]) LeagueDetailsPanel.Open(mine);
        return false;
    }

    /// <summary>To whatever he is asked: an invitation, a shoot-out, another match.</summary>
    private bool Answer(bool isYes)
    {
        var boxes = UIManager.DialogMgr;
        // Sees wants a box that LookAtBox has already recorded, so one that has just opened is
        // answered at a later ask.
        if (Sees("Question") || Sees("Request"))
        {
            var answer = $"{(isYes ? "yes" : "no")} to {(Place == "post-match" ? "a rematch" : "an invitation")}";
            // Do also restarts the time of his stay, so the waits in Play and GoOn begin anew
            // after the answer.
            if (_reader.BoxType == "Request") Do(answer, isYes ? boxes.OnRequestAccept : boxes.OnRequestReject);
            else Do(answer, isYes ? boxes.OnQuestionBoxYes : boxes.OnQuestionBoxNo);
            return true;
        }
        if (boxes.HasDialogs) return false;
        if (IsInMatch)
        {
            if (MatchDirector.Instance is not { Enabled: true } scene) return false;
            if (scene.shootoutConfirmation.IsOpen) Do($"{(isYes ? "yes" : "no")} to penalties", isYes ? scene.OnShootoutYes : scene.OnShootoutNo);
            else if (scene.rematchConfirmation.IsOpen) Do($"{(isYes ? "yes" : "no")} to a rematch", isYes ? scene.OnRematchYes : scene.OnRematchtNo);
            else return false;
            return true;
        }
        // The banner's button asks him.
        if (Place == "play" && Other is { IncomingMatchRequest: true } friend) UIManager.ShowMatchRequestDialog(friend.SimpleAccount.Name, friend.UserID);
        // Without a box only a yes has something to press: the button for a rematch. If the
        // request box was opened just above, this returns false too, and a later ask answers it.
        if (!isYes || Hub?.CurrentPanel is not PostMatchPanel { arenaItem.btnPlay: { IsInteractable: true, Object.ActiveInHierarchy: true } play }) return false;
        Do("yes to a rematch", play.Click);
        return true;
    }

    /// <summary>Not a box that has taken its place since he looked.</summary>
    private bool Sees(string type) => UIManager.DialogMgr.DialogActive && UIManager.DialogMgr.ActiveDialogUID == _box && _reader.BoxType == type;

    /// <summary>He searches, or has invited or accepted, and doesn't want to wait any more.</summary>
    private bool CallOff()
    {
        // A search ends by its own panel, but only while there is no match client; other waiting
        // ends by the spinner's cancel below.
        if (Hub?.CurrentPanel is MatchmakingPanel { Tab.Animating: false } search && StaticData.masterClient is { HasActiveMatchClient: false })
        {
            search.OnCancel(true);
            return true;
        }
        if (IsInMatch || !Sees("Spinner")) return false;
        UIManager.DialogMgr.OnSpinnerBoxCancel();
        return true;
    }

    private bool Leave()
    {
        if (!IsInMatch || MatchDirector.Instance is not { Enabled: true } scene || MatchDirector.netClient is not { State: < MatchState.MatchOver }) return false;
        if (UIManager.DialogMgr.DialogActive) return false;
        scene.OnAskToLeave();
        // LookAtBox says yes to the question once he has had 1.5 seconds to read it, and drops the
        // agreement if it finds another kind of box.
        _agrees = true;
        return true;
    }

    /// <summary>By the window's button.</summary>
    private bool Close()
    {
        app.Quit();
        _agrees = true;
        return true;
    }

    /// <summary>The computer ends the game.</summary>
    private static bool ShutDown()
    {
        // Hub can't be null here, since Ask returns before any deed without one.
        Hub!.QuitUnasked();
        return true;
    }

    private bool Say(string text)
    {
        if (!IsInMatch || MatchDirector.Instance is not { Enabled: true } scene || MatchDirector.netClient is not { State: > MatchState.PreIntroSync and < MatchState.MatchAborted }) return false;
        // Told before it is sent, so it comes ahead of whatever the sending sets off.
        tell("says", text);
        // The order matters: OnChatBoxSend gets no text, so the input must be filled first.
        scene.OnChatShow();
        scene.chatBoxInput.SetText(text, sound: false);
        scene.OnChatBoxSend();
        return true;
    }

    private bool ShowSticker(string tag)
    {
        if (!IsInMatch || MatchDirector.Instance is not { Enabled: true } scene || MatchDirector.netClient is not { State: > MatchState.PreIntroSync and < MatchState.MatchAborted } client) return false;
        // If no tag is named, he takes the first sticker with a positive count, and one with a
        // negative count only if there is none. From a:0, b:-1, c:2 he picks c; without c, b. A
        // named tag isn't checked against the counts.
        if (tag == "") tag = client.StickerCounts.Where(static sticker => sticker.Value != 0).OrderBy(static sticker => sticker.Value < 0).FirstOrDefault().Key ?? "";
        if (tag == "") return false;
        tell("says", tag);
        scene.SendEmote(tag);
        return true;
    }

    private bool Write(string text)
    {
        if (!TalksToFriend()) return false;
        var screen = UIManager.FindPanel<ConversationController>("conversation")!;
        screen.txtMessage.SetText(text, sound: false);
        screen.OnMessageSend();
        return true;
    }

    private bool Invite()
    {
        // A request that is open in either direction keeps him from sending another.
        if (!TalksToFriend() || ConversationController.myPeer is not { IncomingMatchRequest: false, OutgoingMatchRequest: false }) return false;
        UIManager.FindPanel<ConversationController>("conversation")!.OnSendMatchRequest();
        return true;
    }

    /// <summary>Goes to the conversation with the other one first.</summary>
    private bool TalksToFriend()
    {
        if (Place == "conversation" && Hub is { CurrentPanel.Tab.Animating: false }) return true;
        // Opening still ends in false: the panel has to come to rest before a later ask can use
        // it.
        if (Place == "play" && Hub is { CurrentPanel.Tab.Animating: false } && !UIManager.DialogMgr.HasDialogs && Other is { } friend) ConversationController.Open(friend);
        return false;
    }

    /// <summary>All that his game shows of what the backend has.</summary>
    private static string Books()
    {
        if (StaticData.masterClient is not { IsConnected: true } session) return "";
        var standing = Standing.Of(session);
        // Sorted by ordinal value, like the stickers and messages below, so the result doesn't
        // depend on the order in which the session holds them.
        var friends = session.Friends.OrderBy(static friend => friend.UserID, StringComparer.Ordinal).Select(static friend => friend.UserID);
        var stickers = session.Inventory.GetAvailableStickers().Where(static sticker => sticker.Value > 0).OrderBy(static sticker => sticker.Key, StringComparer.Ordinal);
        var talk = Other?.Conversation ?? [];
        // Stickers b:2, a:1, c:0 become "a:1 b:2". The talk is sorted by text, not by time.
        return new JObject
        {
            ["standing"] = $"{standing}",
            ["friends"] = string.Join(' ', friends),
            ["stickers"] = string.Join(' ', stickers.Select(static sticker => $"{sticker.Key}:{sticker.Value}")),
            ["talk"] = string.Join('\n', talk.Select(static message => message.Message).Order(StringComparer.Ordinal)),
        }.ToString(Newtonsoft.Json.Formatting.None);
    }
}
