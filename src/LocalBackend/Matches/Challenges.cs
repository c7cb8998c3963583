using Zendria.Core.Records.Matches;

namespace Zendria.LocalBackend.Matches;

/// <summary>Friends ask each other for a match: one asks, the other accepts, and the first one confirms.</summary>
public sealed partial class Challenges(GameWorld world)
{
    /// <summary>Of accepted requests, the start of the game that has said yes, and waits.</summary>
    private readonly Dictionary<(string Sender, string Receiver), string> _waiting = [];

    public void Send(string sender, string receiver)
    {
        if (!world.Friends.Know(sender, receiver)) throw new RefusedException("You can only challenge friends.");
        var isNew = world.Store.Execute(
            "INSERT OR IGNORE INTO requests (kind, sender, receiver, created_at) VALUES ('match', @sender, @receiver, @Now)",
            new { sender, receiver, world.Now });
        if (isNew > 0) world.Events.Tell(receiver, MessageTypes.MatchRequest, sender);
    }

    /// <summary>Either side has changed its mind.</summary>
    /// <returns>False when there is no such request.</returns>
    public bool Cancel(string sender, string receiver, string by)
    {
        if (!Delete(sender, receiver)) return false;
        world.Events.Tell(by == sender ? receiver : sender, MessageTypes.MatchRequestCanceled, by);
        return true;
    }

    /// <summary>Ends a request of which nobody needs to hear any more, not even that it was there.</summary>
    public void Forget(string sender, string receiver)
    {
        Delete(sender, receiver);
        world.Store.Execute(
            """
            DELETE FROM events WHERE type IN (@MatchRequest, @MatchRequestApproved)
                AND (account, sender) IN (VALUES (@sender, @receiver), (@receiver, @sender))
            """,
            new { sender, receiver, MessageTypes.MatchRequest, MessageTypes.MatchRequestApproved });
    }

    /// <inheritdoc cref="Cancel"/>
    public bool Accept(string sender, string receiver, string start = "")
    {
        if (HasGone(sender))
        {
            if (Cancel(sender, receiver, by: sender)) TellReturner(sender, receiver);
            return false;
        }
        // His yes comes again when its answer got lost. By then the match may wait for him.
        if (world.Store.Execute(
            "UPDATE requests SET accepted_at = @Now WHERE kind = 'match' AND sender = @sender AND receiver = @receiver",
            new { world.Now, sender, receiver }) == 0) return world.Matches.FindUnbegun(sender, receiver) is not null;
        _waiting[(sender, receiver)] = start;
        // Two who have asked each other and both said yes: nobody is left to confirm anything.
        if (Find(receiver, sender) is { ReceiverApproved: true }) return Open(sender, receiver) is not null;
        AskToConfirm(Find(sender, receiver)!);
        return true;
    }

    /// <summary>Whoever has asked and gone can't confirm it: the account, which has accepted, would wait in vain.</summary>
    public void EndForgotten(string account)
    {
        foreach (var challenger in AcceptedBy(account).Where(HasGone))
        {
            Forget(challenger, account);
            world.Events.Tell(account, MessageTypes.MatchRequestCanceled, challenger);
            TellReturner(challenger, account);
        }
    }

    /// <summary>The account's game has started anew, and friends who have accepted still wait for it. What is off it doesn't know any more.</summary>
    public void AskAnew(string account)
    {
        world.Store.Execute(
            """
            DELETE FROM events WHERE account = @account AND (type IN (@MatchRequestCanceled, @MatchRequestApproved)
                OR type = @MatchRequest AND sender NOT IN (SELECT sender FROM requests WHERE kind = 'match' AND receiver = @account))
            """,
            new { account, MessageTypes.MatchRequestCanceled, MessageTypes.MatchRequestApproved, MessageTypes.MatchRequest });
        foreach (var request in From(account).Where(request => request.ReceiverApproved && !HasGone(request.ReceiverId))) AskToConfirm(request);
    }

    /// <summary>Whoever goes waits for nobody any more.</summary>
    /// <param name="account">Who has closed his game.</param>
    /// <param name="isOver">Whether the start that has said yes is gone. None is known if the backend has started anew since.</param>
    public void TakeBack(string account, Predicate<string?> isOver)
    {
        foreach (var challenger in AcceptedBy(account).Where(challenger => isOver(_waiting.GetValueOrDefault((challenger, account))))) Cancel(challenger, account, by: account);
    }

    /// <returns>The match; none when nobody has accepted such a request, or it comes too late.</returns>
    public HostedMatch? Confirm(string sender, string receiver) => Find(sender, receiver) switch
    {
        null => world.Matches.FindUnbegun(sender, receiver),
        { ReceiverApproved: true } => Open(sender, receiver),
        _ => null,
    };

    private HostedMatch? Open(string sender, string receiver)
    {
        Delete(sender, receiver);
        Delete(receiver, sender);
        world.Matches.ForgetUnbegun(sender, receiver);
        if (!CanPlay(sender) || !CanPlay(receiver))
        {
            // The new match would end the other one as lost, or nobody would come to it.
            world.Events.Tell(receiver, MessageTypes.MatchRequestCanceled, sender);
            world.Events.Tell(sender, MessageTypes.MatchRequestCanceled, receiver);
            return null;
        }
        var match = world.Matches.Open(world.Fixtures.Friendly(), world.Accounts.Get(sender), world.Accounts.Get(receiver));
        foreach (var seat in match.Seats) seat.IsCalled = true;
        return match;
    }

    /// <summary>Bots play with everybody at once.</summary>
    private bool CanPlay(string id) => !HasGone(id) && (world.Accounts.Get(id).IsBot || !world.Matches.IsPlaying(id));

    private void AskToConfirm(VorizaMatchRequest request) =>
        world.Events.Tell(request.SenderId, MessageTypes.MatchRequestApproved, request.ReceiverId, RecordJson.Write(request));

    private List<string> AcceptedBy(string account) => world.Store.List<string>(
        "SELECT sender FROM requests WHERE kind = 'match' AND receiver = @account AND accepted_at IS NOT NULL", new { account });

    // Only his connection may have gone: then his game still shows the invitation.
    private void TellReturner(string challenger, string account) => world.Events.Tell(challenger, MessageTypes.MatchRequestCanceled, account);

    private bool HasGone(string id) => world.Accounts.Get(id) is { IsBot: false } user && !world.Presence.IsOnline(user);

    private VorizaMatchRequest? Find(string sender, string receiver) => From(sender).Find(request => request.ReceiverId == receiver);

    private bool Delete(string sender, string receiver)
    {
        _waiting.Remove((sender, receiver));
        return world.Store.Execute("DELETE FROM requests WHERE kind = 'match' AND sender = @sender AND receiver = @receiver", new { sender, receiver }) > 0;
    }
}
