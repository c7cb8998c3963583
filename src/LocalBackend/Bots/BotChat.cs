namespace Zendria.LocalBackend.Bots;

/// <summary>What bots write to the users whose friends they are.</summary>
internal sealed class BotChat(GameWorld world)
{
    /// <summary>One line back, however many came.</summary>
    public void Answer(string account)
    {
        var unanswered = world.Store.List<Letter>(
            """
            SELECT mine.friend AS bot, theirs.last_message_at AS sent_at, mine.last_message_at = 0 AS is_first
            FROM friends mine
            JOIN friends theirs ON theirs.account = mine.friend AND theirs.friend = mine.account
            JOIN accounts ON accounts.id = mine.friend
            WHERE mine.account = @account AND accounts.person > 0 AND theirs.last_message_at > mine.last_message_at
            """,
            new { account });
        foreach (var letter in unanswered)
        {
            if (!BotLife.IsDue(world, letter.SentAt, 3, 8)) continue;
            Say(letter.IsFirst ? "greeting" : "reply", letter.Bot, account);
            world.Presence.Keep(letter.Bot);
        }
    }

    /// <param name="kind">Of the lines that he can choose from.</param>
    /// <param name="bot">Who says it.</param>
    /// <param name="account">To whom.</param>
    public void Say(string kind, string bot, string account) => world.Conversations.Send(bot, account, Line(kind, bot, account));

    /// <summary>Goes through the lines in turn: nobody says the same twice in a row. Whoever was asked whether he is real answers that.</summary>
    private string Line(string kind, string bot, string account)
    {
        var lines = Unanswered(bot, account).Select(world.HonestAnswers.To).FirstOrDefault(static answers => answers != null) ?? world.Data.Lines[kind];
        var last = world.Store.Find<string>(
            "SELECT text FROM messages WHERE sender = @bot AND receiver = @account AND text IN @lines ORDER BY id DESC LIMIT 1", new { bot, account, lines });
        return lines[(last is null ? world.Accounts.Get(bot).BotNumber : lines.IndexOf(last) + 1) % lines.Count];
    }

    /// <summary>What the user has written to the bot since that one wrote last, the newest first.</summary>
    private List<string> Unanswered(string bot, string account) => world.Store.List<string>(
        """
        SELECT text FROM messages WHERE sender = @account AND receiver = @bot
            AND id > (SELECT ifnull(max(id), 0) FROM messages WHERE sender = @bot AND receiver = @account)
        ORDER BY id DESC
        """,
        new { bot, account });

    private sealed class Letter
    {
        public string Bot { get; init; } = "";
        public long SentAt { get; init; }
        public bool IsFirst { get; init; }
    }
}
