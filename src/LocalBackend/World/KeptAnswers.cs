using Newtonsoft.Json;

namespace Zendria.LocalBackend.World;

/// <summary>
/// A game that hears nothing asks again, and nobody knows whether the request or its answer got lost. What must not be done twice, like a
/// purchase, has a name by which it is known again. Its answer is saved together with what it has changed.
/// </summary>
public sealed class KeptAnswers(GameWorld world)
{
    /// <summary>Games give up after half a minute, but a line may deliver what it has held back later than that.</summary>
    private const long Life = 5 * Minute;

    /// <summary>Of one account: nobody fills the store. Once a line is back, a game with many friends asks for something about each of them.</summary>
    private const int Most = 100;

    private const int LongestName = 40;

    /// <summary>Games ask for everything anew when the program has started anew, and its clock may be another one.</summary>
    private readonly DateTime _start = world.Clock.GetUtcNow().UtcDateTime;

    /// <param name="account">Who asks.</param>
    /// <param name="name">Of the request; empty when it may be done again.</param>
    /// <param name="work">Does what is asked.</param>
    /// <param name="now">The time of a new answer. A repeated one has that of the first.</param>
    public (Reply Reply, DateTime Time) Once(string account, string name, Func<Reply> work, Func<DateTime> now)
    {
        var isNamed = name.Length is > 0 and <= LongestName && account != "";
        if (isNamed && Find(account, name) is { } known)
        {
            if (known.Data == "") throw new RefusedException("This comes too late.");
            return (Reply.Of(JsonText.ParseObject(known.Data)), known.Time < _start.Ticks ? now() : new(known.Time, DateTimeKind.Utc));
        }
        var (reply, time) = (work(), now());
        // A request that waits for slow work isn't done yet, and one that was put off has changed nothing.
        if (isNamed && reply is { Aside: null, Status: ReplyStatus.Success }) Keep(account, name, reply.ToJson().ToString(Formatting.None), time);
        return (reply, time);
    }

    /// <summary>A game has given requests up, and looks what has become of them. Whichever a line hasn't brought by now isn't done any more.</summary>
    public void GiveUp(string account, string names)
    {
        foreach (var name in names.Split(',', StringSplitOptions.RemoveEmptyEntries).Take(Most))
            if (name.Length <= LongestName && Find(account, name) is null) Keep(account, name, "", default);
    }

    /// <summary>Whether something was done, or given up.</summary>
    public bool Knows(string account, string name) => Find(account, name) is not null;

    private Row? Find(string account, string name) =>
        world.Store.Find<Row>("SELECT data, time FROM answers WHERE account = @account AND name = @name", new { account, name });

    private void Keep(string account, string name, string data, DateTime time) => world.Store.Execute(
        """
        DELETE FROM answers WHERE kept_at < @Now - @Life OR kept_at > @Now
            OR rowid IN (SELECT rowid FROM answers WHERE account = @account ORDER BY rowid DESC LIMIT -1 OFFSET @Most - 1);
        INSERT INTO answers VALUES (@account, @name, @data, @Ticks, @Now)
        """,
        new { account, name, data, time.Ticks, world.Now, Life, Most });

    private sealed class Row
    {
        public string Data { get; init; } = "";
        public long Time { get; init; }
    }
}
