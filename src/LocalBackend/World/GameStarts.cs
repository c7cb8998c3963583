namespace Zendria.LocalBackend.World;

/// <summary>
/// Which starts of the game speak for an account. A line may bring what a game has said long after that has ended, in any order, and a
/// log-in, too. So each log-in names its game's start and those before it, and whatever comes from these later changes nothing.
/// </summary>
public sealed class GameStarts(GameWorld world)
{
    public const int LongestName = 20;

    /// <summary>Of one account. What older ones had on their way has arrived long ago.</summary>
    private const int MostKept = 50;

    /// <summary>Of each account, in the order in which they have logged in or played.</summary>
    private readonly Dictionary<string, OrderedDictionary<string, Stage>> _known = [];

    /// <summary>Of each account, the start that has spoken last.</summary>
    private readonly Dictionary<string, string> _last = [];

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

    /// <param name="account">Who logs in.</param>
    /// <param name="start">His game's own name.</param>
    /// <param name="earlier">Those before it at the same computer.</param>
    /// <param name="closed">The last of them, if it was closed and got no answer to its farewell.</param>
    /// <returns>False when the log-in comes so late that its game has had an answer, or has ended.</returns>
    public bool Begin(string account, string start, IEnumerable<string> earlier, string closed)
    {
        if (StageOf(account, start) > Stage.LoggingIn) return false;
        var last = _last.GetValueOrDefault(account, "");
        // Perhaps he has gone on at another computer since. A backend that has started since knows of none.
        var isUnheard = closed != "" && (last == "" || closed == last);
        if (isUnheard) Close(account, closed);
        world.MissedMatches.Reopen(account, isHeard: !isUnheard);
        foreach (var name in earlier.Take(MostKept / 2)) Put(account, name, Stage.Ended);
        Put(account, start, Stage.LoggingIn);
        _last[account] = start;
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
            _last[account] = start;
            world.Presence.Note(account);
        }
        return stage != Stage.Ended;
    }

    /// <summary>He is in a match with this one, whichever has logged in last.</summary>
    public void Play(string account, string start)
    {
        if (_known.GetValueOrDefault(account) is not { } starts || starts.IndexOf(start) == starts.Count - 1 || !starts.Remove(start, out var stage)) return;
        starts.Add(start, stage);
    }

    /// <summary>The user has closed his game. Unless he plays on with another one, he is gone from wherever he was.</summary>
    public void Close(string account, string start)
    {
        var isLast = start == (_known.GetValueOrDefault(account)?.LastOrDefault(static known => known.Value < Stage.Closed).Key ?? "");
        if (StageOf(account, start) < Stage.Closed) Put(account, start, Stage.Closed);
        if (!isLast) return;
        world.Presence.Leave(account);
        world.Matchmaker.Stop(account);
        world.Challenges.TakeBack(account);
        world.Matches.LeaveAll(account);
        world.MissedMatches.Close(account);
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
