namespace Zendria.LocalBackend.World;

/// <summary>
/// Which starts of the game speak for an account. A line may bring what a game has said long after that has ended, in any order, and a
/// log-in, too. So each log-in names its game's start and those before it, and whatever comes from these later changes nothing.
/// </summary>
public sealed class GameStarts(GameWorld world)
{
    public const int LongestName = 20;

    /// <summary>How the names begin of those that have none: games of earlier versions.</summary>
    private const string Unnamed = "-";

    /// <summary>Of one account. What older ones had on their way has arrived long ago.</summary>
    private const int MostKept = 50;

    /// <summary>Of each account, in the order in which they have logged in.</summary>
    private readonly Dictionary<string, OrderedDictionary<string, Stage>> _known = [];

    private enum Stage
    {
        Unknown,

        /// <summary>Its log-in has come, perhaps more than once.</summary>
        LoggingIn,

        Speaking,

        /// <summary>It has said farewell. Something may have been overtaken by that.</summary>
        Closed,

        /// <summary>Another one has come after it.</summary>
        Ended,
    }

    /// <returns>A start's name, whether its game has one or not.</returns>
    public static string Name(string own) => own.Length is > 0 and <= LongestName ? own : Unnamed + Ids.Draw(LongestName - 1);

    /// <param name="account">Who logs in.</param>
    /// <param name="start">His game's own name.</param>
    /// <param name="earlier">Those before it at the same computer.</param>
    /// <param name="closed">The last of them that was closed, if it got no answer to its farewell.</param>
    /// <returns>False when the log-in comes so late that its game has had an answer, or has ended.</returns>
    public bool Begin(string account, string start, IEnumerable<string> earlier, string closed)
    {
        if (StageOf(account, start) > Stage.LoggingIn) return false;
        // Perhaps the game after it has told that already.
        var isUnheard = closed != "" && StageOf(account, closed) != Stage.Ended;
        if (isUnheard) Close(account, closed);
        world.MissedMatches.Reopen(account, isHeard: !isUnheard);
        foreach (var name in earlier.Take(MostKept / 2)) Put(account, name, Stage.Ended);
        Put(account, start, Stage.LoggingIn);
        return true;
    }

    /// <summary>A request has come.</summary>
    /// <returns>False when it is from a start that has ended.</returns>
    public bool Hear(string account, string start)
    {
        var stage = StageOf(account, start);
        if (stage < Stage.Closed)
        {
            Put(account, start, Stage.Speaking);
            world.Presence.Note(account);
        }
        return stage != Stage.Ended;
    }

    /// <summary>Whether a seat is taken. Games of earlier versions don't say which one they come after.</summary>
    public bool HoldsSeat(string account, string? start) =>
        start is not null && !start.StartsWith(Unnamed, StringComparison.Ordinal) && StageOf(account, start) is Stage.LoggingIn or Stage.Speaking;

    /// <summary>The user has closed his game, and with it what he has played there. At another computer he may go on.</summary>
    public void Close(string account, string start)
    {
        var isLast = start == (_known.GetValueOrDefault(account)?.LastOrDefault(static known => known.Value < Stage.Closed).Key ?? "");
        if (StageOf(account, start) < Stage.Closed) Put(account, start, Stage.Closed);
        world.Matches.LeaveAll(account, seat => IsOver(seat.Start));
        world.Challenges.TakeBack(account, IsOver);
        if (!isLast) return;
        world.Presence.Leave(account);
        world.Matchmaker.Stop(account);

        bool IsOver(string? played) => played == start || isLast && !HoldsSeat(account, played);
    }

    private Stage StageOf(string account, string start) => _known.GetValueOrDefault(account)?.GetValueOrDefault(start) ?? Stage.Unknown;

    private void Put(string account, string start, Stage stage)
    {
        var last = StageOf(account, start);
        if (last == stage || start.Length is 0 or > LongestName) return;
        if (!_known.TryGetValue(account, out var starts)) _known[account] = starts = [];
        starts[start] = stage;
        if (starts.Count > MostKept) starts.RemoveAt(0);
        world.Store.OnFailure(() => starts[start] = last);
    }
}
