namespace Zendria.LocalBackend.World;

/// <summary>
/// Which starts of the game speak for an account. A line may bring what a game has said long after that has ended, in any order, and a
/// log-in, too. So each log-in names its game's start and those before it, and whatever comes from these later changes nothing.
/// </summary>
public sealed class GameStarts(GameWorld world)
{
    /// <summary>Ends the name of a start that was closed, and not killed. Its farewell may have got lost.</summary>
    private const char Closed = '-';

    /// <summary>Of one account. What older ones had on their way has arrived long ago.</summary>
    private const int MostKept = 50;

    private const int LongestName = 20;

    /// <summary>Of each account. Whichever was heard last comes last.</summary>
    private readonly Dictionary<string, OrderedDictionary<string, Stage>> _known = [];

    private enum Stage
    {
        Unknown,

        /// <summary>Its log-in has come, perhaps more than once.</summary>
        LoggingIn,

        Speaking,
        Ended,
    }

    /// <param name="account">Who logs in.</param>
    /// <param name="starts">His game's own name and those of earlier ones, the newest first. Games of earlier versions have none.</param>
    /// <returns>False when the log-in comes so late that its game has had an answer, or has ended.</returns>
    public bool Begin(string account, string starts)
    {
        if (starts.Split(' ') is not [{ Length: > 0 } own, .. var earlier]) return true;
        if (StageOf(account, own) > Stage.LoggingIn) return false;
        foreach (var name in earlier.Take(MostKept / 2))
        {
            var start = name.TrimEnd(Closed);
            // Perhaps he has played elsewhere since.
            var wasHere = StageOf(account, start) is Stage.LoggingIn or Stage.Speaking && _known[account].Last().Key == start;
            End(account, start);
            if (wasHere && name.EndsWith(Closed)) Leave(account);
        }
        Put(account, own, Stage.LoggingIn);
        return true;
    }

    /// <returns>False when the start that speaks has ended.</returns>
    public bool Hear(string account, string start)
    {
        if (StageOf(account, start) == Stage.Ended) return false;
        Put(account, start, Stage.Speaking);
        return true;
    }

    public void End(string account, string start)
    {
        var last = StageOf(account, start);
        Put(account, start, Stage.Ended);
        world.Store.OnFailure(() => Put(account, start, last));
    }

    /// <summary>He has closed his game, and is gone from wherever he was.</summary>
    public void Leave(string account)
    {
        world.Presence.Leave(account);
        world.Matchmaker.Stop(account);
        world.Challenges.TakeBack(account);
        world.Matches.LeaveAll(account);
    }

    private Stage StageOf(string account, string start) => _known.GetValueOrDefault(account)?.GetValueOrDefault(start) ?? Stage.Unknown;

    private void Put(string account, string start, Stage stage)
    {
        if (start.Length is 0 or > LongestName) return;
        if (!_known.TryGetValue(account, out var starts)) _known[account] = starts = [];
        starts.Remove(start);
        starts.Add(start, stage);
        if (starts.Count > MostKept) starts.RemoveAt(0);
    }
}
