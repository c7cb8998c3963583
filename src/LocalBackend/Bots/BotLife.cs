namespace Zendria.LocalBackend.Bots;

/// <summary>
/// What the bots do when a user looks for news: they answer what has waited long enough, and sometimes begin something.
/// Nobody is busy in the background.
/// </summary>
public sealed class BotLife(GameWorld world)
{
    private const int MatchesForFriend = 10, MatchesForChallenge = 2;

    /// <summary>Nobody asks for a match and is gone before one can answer.</summary>
    private const long ShortestChallenge = 10 * Minute;

    private readonly BotChat _chat = new(world);

    private WorldData.BotsData Data => world.Data.Bots;

    public void Visit(Account account)
    {
        AnswerFriendRequests(account.Id);
        AnswerChallenges(account.Id);
        _chat.Answer(account.Id);
        foreach (var ended in EndedChallenges(account.Id)) world.Challenges.Cancel(ended.Sender, ended.Receiver, by: ended.Bot);
        Challenge(account);
        AskForFriendship(account);
        world.ChatRoom.Chatter();
    }

    /// <summary>Before a user comes back: what has ended meanwhile is no news any more.</summary>
    public void ForgetEndedChallenges(string account)
    {
        foreach (var ended in EndedChallenges(account)) world.Challenges.Forget(ended.Sender, ended.Receiver);
    }

    /// <summary>Those to and from bots who have gone since.</summary>
    private List<PendingRequest> EndedChallenges(string account) => Waiting("kind = 'match' AND @account IN (sender, receiver)", account).FindAll(request =>
    {
        var least = Math.Max(request.CreatedAt, request.AcceptedAt) + ShortestChallenge;
        return least <= world.Now && !world.Presence.HasStayed(world.Accounts.Get(request.Bot), since: least);
    });

    private void AnswerFriendRequests(string account)
    {
        foreach (var request in Waiting("kind = 'friend' AND sender = @account", account))
        {
            if (IsDue(world, request.CreatedAt, 3, 6)) world.Friends.Approve(account, request.Bot);
        }
    }

    private void AnswerChallenges(string account)
    {
        foreach (var request in Waiting("kind = 'match' AND sender = @account AND accepted_at IS NULL", account))
        {
            if (!world.Presence.IsOnline(world.Accounts.Get(request.Bot)))
            {
                if (!IsDue(world, request.CreatedAt, 10, 10)) continue;
                world.Challenges.Cancel(account, request.Bot, by: request.Bot);
                _chat.Say("busy", request.Bot, account);
            }
            else if (IsDue(world, request.CreatedAt, 2, 5))
            {
                world.Challenges.Accept(account, request.Bot);
            }
        }
        foreach (var request in Waiting("kind = 'match' AND receiver = @account AND accepted_at IS NOT NULL", account))
        {
            if (IsDue(world, request.AcceptedAt, 2, 2)) world.Challenges.Confirm(request.Bot, account);
        }
    }

    /// <summary>
    /// Once a day another friend would like to play, but never during a match, nor against somebody who is still learning the game.
    /// </summary>
    private void Challenge(Account account)
    {
        if (account.Matches < MatchesForChallenge) return;
        var today = world.Today;
        if (account.ChallengedOn == today || world.Now - account.SeenAt < Data.ChallengeMinutes * Minute) return;
        if (world.Matches.IsPlaying(account.Id)) return;
        var friends = world.Store.List<Account>(
            """
            SELECT accounts.* FROM friends JOIN accounts ON id = friend
            WHERE account = @Id AND person > 0 AND id NOT IN (SELECT sender FROM requests WHERE kind = 'match' AND receiver = @Id)
            ORDER BY random()
            """,
            new { account.Id });
        if (friends.Find(friend => world.Presence.IsOnline(friend) && !HaveJustPlayed(account, friend)) is not { } friend) return;
        world.Store.Execute("UPDATE accounts SET challenged_on = @today WHERE id = @Id", new { today, account.Id });
        world.Challenges.Send(friend.Id, account.Id);
    }

    // He may have refused the rematch a moment ago.
    private bool HaveJustPlayed(Account account, Account friend) =>
        world.Matches.All.Any(match => match.SideOf(account.Id) >= 0 && match.SideOf(friend.Id) >= 0);

    /// <summary>Who plays much gets known: by somebody of about his strength.</summary>
    private void AskForFriendship(Account account)
    {
        var matches = account.Matches;
        if (matches / MatchesForFriend <= account.BefriendedAt / MatchesForFriend) return;
        world.Store.Execute("UPDATE accounts SET befriended_at = @matches WHERE id = @Id", new { matches, account.Id });
        var stranger = world.Store.Find<string>(
            """
            SELECT id FROM accounts WHERE person > 0
                AND id NOT IN (SELECT friend FROM friends WHERE account = @Id)
                AND id NOT IN (SELECT sender FROM requests WHERE kind = 'friend' AND receiver = @Id)
            ORDER BY abs(rating - @Rating), random() LIMIT 1
            """,
            new { account.Id, account.Rating });
        if (stranger != null) world.Friends.Ask(stranger, account.Id);
    }

    /// <summary>Requests between the user and bots.</summary>
    private List<PendingRequest> Waiting(string condition, string account) => world.Store.List<PendingRequest>(
        $"""
        SELECT accounts.id AS bot, sender, receiver, requests.created_at, accepted_at FROM requests
        JOIN accounts ON accounts.id = CASE sender WHEN @account THEN receiver ELSE sender END
        WHERE accounts.person > 0 AND {condition}
        """,
        new { account });

    /// <summary>Whether somebody who takes so many seconds has reacted by now.</summary>
    internal static bool IsDue(GameWorld world, long since, int least, int most) =>
        world.Now - since >= Second * (least + ((most - least) * world.Dice.Roll("reaction", since)));

    private sealed class PendingRequest
    {
        public string Bot { get; init; } = "";
        public string Sender { get; init; } = "";
        public string Receiver { get; init; } = "";
        public long CreatedAt { get; init; }
        public long AcceptedAt { get; init; }
    }
}
