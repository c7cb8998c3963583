using Zendria.Client.Backend;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Core.Records.People;
using static Zendria.Client.Backend.MasterClient.ClientEventType;
using static Zendria.Client.Ui.DialogManager;

namespace Zendria.Client.Invitations;

// The user...            a friend invites him                   a friend has accepted his invitation, and waits
//
// looks at a screen      a banner, whose button asks him        he is asked
// looks at another box   a banner                               he is asked after it
// is away                a banner once the window is back       he is asked
// searches an opponent   a banner after the search              the search makes way, he is asked
// plays                  a banner once the curtain is open,     a banner once the curtain is open,
//                        one more after the match               he is asked after the match
// says yes               he waits behind a box that can still call it off; then the match comes, or why it doesn't
// says no                the friend is told, nobody waits
// has no connection      he is told, and can try again          he is told, and is asked again
//
// Either can call it off until the match begins: the backend tells the other one, whose box about it closes. Somebody who closes his
// game while a friend waits for him has called it off, too. Who plays with somebody else meanwhile is asked after that match; his friend
// reads that it is off when he says yes before. When both invite each other, the match begins as soon as both have said yes once.

/// <summary>
/// What becomes of an invitation to a match between friends: one invites, the other one accepts, the first one confirms. The backend
/// leads them, and each step comes as an event. Lives as long as the session, so that no match and no other screen makes it forget anybody.
/// </summary>
public sealed class MatchInvitations(UIManager? hub)
{
    /// <summary>Seconds for a friend who waits.</summary>
    private const float TimeToAccept = 20;

    /// <summary>Friends who want to play: until the user has heard of it, and if one waits for him, until he has answered.</summary>
    private readonly List<OpenCall> _calls = [];

    /// <summary>The last box about a match with each friend.</summary>
    private readonly Dictionary<string, int> _boxes = [];

    /// <summary>Friends whose match the user has read to be gone, while the news of it is still on its way.</summary>
    private readonly HashSet<string> _knownToBeOff = [];

    private UIManager? _hub = hub;
    private int _waitingBox = -1;
    private int _answerID = -1;
    private string _awaited = "";

    private static MasterClient Session => StaticData.masterClient ?? throw new InvalidOperationException("Nobody is logged in.");

    private UIManager Hub => _hub ?? throw new InvalidOperationException("No scene shows invitations.");

    private DialogManager Dialogs => Hub.dlgMgr;

    /// <summary>The next scene has a hub of its own, with other boxes. The calls stay.</summary>
    public void ShowIn(UIManager scene)
    {
        _hub = scene;
        _boxes.Clear();
        (_waitingBox, _answerID) = (-1, -1);
    }

    /// <returns>Whether the event was about an invitation.</returns>
    public bool Take(MasterClient.ClientEventArgs args)
    {
        switch (args)
        {
            case { type: MatchRequestReceived, data: SimpleUser friend }: TakeCall(new(friend, HasAccepted: false)); break;
            case { type: ConfirmMatch, data: SimpleUser friend }: TakeCall(new(friend, HasAccepted: true)); break;
            case { type: MatchCancelled or MatchRequestCanceled, data: SimpleUser friend }: TellCancellation(friend); break;
            case { type: RequestDenied, requestID: >= 0 } when args.requestID == _answerID: TellRefusal(args.message); break;
            default: return false;
        }
        return true;
    }

    /// <summary>In every frame: asks what the user can answer now.</summary>
    public void Follow()
    {
        if (_calls.Exists(static call => call.HasAccepted)) Hub.LeaveSearch();
        if (_calls.Find(CanBeTold) is { } call) Tell(call);
        // Whoever plays can't answer yet.
        if (Hub is { gameplayMode: true, fader.IsOpen: true } && _calls.Find(static call => !call.IsKnown) is { } unheard) TellInMatch(unheard);
        // An opponent who was found meanwhile would come before the friend.
        StaticData.masterClient?.MatchmakingPaused = !Hub.handleServerJoin && _boxes.Values.Any(Dialogs.HasDialog);
    }

    /// <summary>Whoever has an opponent neither answers another one nor waits for him.</summary>
    public void MakeWayFor(GenericNetworkClient? match)
    {
        foreach (var box in _boxes.Values) Dialogs.CancelDialog(box);
        if (match is null) return;
        EndCalls(match.HomeGID);
        EndCalls(match.AwayGID);
    }

    /// <summary>
    /// A match that was agreed on doesn't begin: the friend may have gone in the same moment, and the user still waits for him. Who has
    /// started the game anew waits for nobody.
    /// </summary>
    public static void TakeFailedStart(MasterClient session, string reason)
    {
        if (!session.Friends.Any(static friend => friend.IncomingMatchRequest || friend.OutgoingMatchRequest)) return;
        session.RequestMatchRequestsReload();
        // An opponent was found elsewhere meanwhile: that match goes on.
        if (!session.HasLiveMatch) session.InvokeEvent(session, new(AbortJoin, reason));
    }

    /// <summary>A friend invites the user, who has pressed the banner or the friend's row.</summary>
    public void AskToAccept(string name, string userID) => _boxes[userID] = Dialogs.ShowRequestBox(
        LocMan.Format("GENUI_PLAY_MATCH_NOW_PROMPT", name), LocMan.Get("GENUI_MATCH_ACCEPT_NOW"), LocMan.Get("GENUI_REJECT_REQUEST"),
        UIManager.OnMatchRequestDialogResponse, userID);

    /// <summary>The user answers a friend who has invited him, in the box or in their conversation.</summary>
    public void AnswerInvitation(string userID, bool isYes)
    {
        Qovlytics.Log(isYes ? QAEv.MatchRequestAccept : QAEv.MatchRequestReject, SignedReport.By(Session, ("request.targetId", userID)));
        if (!isYes)
        {
            Session.CancelMatchRequest(userID, outgoing: false);
            // Both have invited each other: whoever doesn't want to play isn't asked for the other match.
            if (EndCalls(userID).HadAccepted) Session.CancelMatch(userID);
            return;
        }
        _answerID = Session.AcceptMatchRequest(userID);
        WaitFor(userID, $"{LocMan.Get("GENUI_WAITING_FOR_OTHER_PLAYER")}\n{LocMan.Get("GENUI_OTHER_MAY_PLAY")}", () => Session.CancelMatchRequest(userID, outgoing: false));
    }

    /// <summary>The user answers a friend who has accepted his invitation.</summary>
    public void AnswerAcceptance(string userID, bool isYes)
    {
        EndCalls(userID);
        if (!isYes)
        {
            Session.CancelMatch(userID);
            return;
        }
        _answerID = Session.ConfirmMatch(userID);
        WaitFor(userID, LocMan.Get("GENUI_WAITING_FOR_OTHER_PLAYER"), () => Session.CancelMatch(userID));
    }

    private void TakeCall(OpenCall call)
    {
        if (call.HasAccepted) EngineLog.Info($"GENUI_PLAY_MATCH_NOW_PROMPT, gameplayMode = {Hub.gameplayMode}");
        _knownToBeOff.Remove(call.Friend.UserID);
        _calls.Add(call);
    }

    /// <summary>
    /// Whoever has an opponent plays with nobody else before, and behind another box he wouldn't see the question. While the window is
    /// minimised, a friend may still take his invitation back.
    /// </summary>
    private bool CanBeTold(OpenCall call) =>
        !Hub.gameplayMode && StaticData.masterClient is not { HasLiveMatch: true }
        && (call.HasAccepted ? !Dialogs.HasDialogs : Hub is { CurrentPanel.AllowNotifications: true, App.IsPaused: false });

    private void Tell(OpenCall call)
    {
        // If anything closes the question before it is answered, it comes again.
        if (call.HasAccepted) AskToConfirm(call.Friend);
        else
        {
            _calls.Remove(call);
            TellInvitation(call.Friend);
        }
    }

    /// <summary>Everybody looks at the ball: it stays long enough to be seen.</summary>
    private void TellInMatch(OpenCall call)
    {
        call.IsKnown = true;
        var news = LocMan.Get(call.HasAccepted ? "USER_NOTIFY_ACCEPTED_MATCH_REQUEST" : "USER_NOTIFY_SENT_MATCH_REQUEST");
        Hub.notificationMgr.ShowNotification(new NotificationEntry(call.Friend.Name, news)
        {
            Icon = Hub.notificationMgr.iconBall, Duration = UIManager.TimeToAnswer, IsOpen = () => _calls.Contains(call),
        });
    }

    private void TellInvitation(SimpleUser friend)
    {
        var id = friend.UserID;
        Hub.notificationMgr.ShowNotification(new NotificationEntry(friend.Name, LocMan.Get("USER_NOTIFY_SENT_MATCH_REQUEST"))
        {
            Icon = Hub.notificationMgr.iconBall, ActionHandler = Hub.OnMatchRequestNotificationClick, Data = friend, Duration = TimeToAccept, Talk = id, IsUrgent = true,
            IsOpen = () => StaticData.masterClient is not { Friends: var friends } || !friends.ContainsFriend(id) || friends[id].IncomingMatchRequest,
        });
    }

    /// <summary>The user may look elsewhere while his friend waits.</summary>
    private void AskToConfirm(SimpleUser friend)
    {
        UIManager.PlayMessage();
        _boxes[friend.UserID] = Dialogs.ShowOthersQuestion(
            LocMan.Format("GENUI_PLAY_MATCH_NOW_PROMPT", friend.Name), LocMan.Get("DLG_NOT_NOW"), UIManager.OnConfirmMatchReply, friend);
    }

    private void WaitFor(string userID, string text, Action callOff)
    {
        _awaited = userID;
        _boxes[userID] = _waitingBox = Dialogs.ShowSpinnerBox(text, LocMan.Get("DLG_CANCEL"), (_, result, _, _) =>
        {
            if (result != DialogResult.Cancel) return;
            _answerID = -1;
            callOff();
        });
    }

    /// <summary>Only a server that has judged the answer knows that the match is gone. Whatever else is wrong has words of its own.</summary>
    private void TellRefusal(string reason)
    {
        _answerID = -1;
        Dialogs.CancelDialog(_waitingBox);
        _boxes.Remove(_awaited);
        if (reason.Length == 0) _knownToBeOff.Add(_awaited);
        Dialogs.ShowMessageBox(ErrorText.ExplainOr($"{LocMan.Get("GENUI_COULDNT_ACCEPT_MATCH")}\n{reason}".TrimEnd(), reason));
    }

    private void TellCancellation(SimpleUser friend)
    {
        var wasUnheard = EndCalls(friend.UserID).WasUnheard;
        if (_knownToBeOff.Remove(friend.UserID)) return;
        // The backend's answer to his yes would tell him the same.
        if (friend.UserID == _awaited) _answerID = -1;
        var text = LocMan.Get("GENUI_MATCH_WAS_CANCELED");
        if (_boxes.Remove(friend.UserID, out var box) && Dialogs.CancelDialog(box)) Dialogs.ShowMessageBox(text);
        // He waits for the answer, whatever lesson he is in.
        else if (!wasUnheard) Hub.notificationMgr.ShowNotification(new NotificationEntry(friend.Name, text) { Icon = Hub.notificationMgr.iconBall, Duration = UIManager.TimeToAnswer, IsUrgent = true });
    }

    /// <returns>Whether the user hasn't heard yet that he was invited, and whether the friend had accepted an invitation of his.</returns>
    private (bool WasUnheard, bool HadAccepted) EndCalls(string userID)
    {
        var calls = _calls.FindAll(call => call.Friend.UserID == userID);
        _calls.RemoveAll(calls.Contains);
        return (calls.Exists(static call => !call.HasAccepted), calls.Exists(static call => call.HasAccepted));
    }

    /// <param name="Friend">Who calls.</param>
    /// <param name="HasAccepted">He has accepted the user's invitation and waits; else he invites the user.</param>
    private sealed record OpenCall(SimpleUser Friend, bool HasAccepted)
    {
        /// <summary>A banner in the match has told it.</summary>
        public bool IsKnown { get; set; }
    }
}
