namespace Zendria.Client.Backend;

/// <summary>
/// Names each start of the game, and keeps those of earlier ones. A line may still bring what these have said, and the backend mustn't heed
/// it once somebody plays on.
/// </summary>
internal sealed class StartNames
{
    private const int MostKept = 10;

    /// <summary>Of a game that was closed: the backend may not have heard its farewell.</summary>
    private const char Closed = '-';

    private string _own = "";

    public static StartNames Current => GameApp.Current.System(static _ => new StartNames());

    private static SettingsManager.Preference Known => SettingsManager.Instance["login.starts"];

    /// <summary>For a log-in. Until one has succeeded all go by one name, so that many tries push out no other.</summary>
    /// <returns>Its name and those before it, the newest first.</returns>
    public string Begin()
    {
        if (_own == "")
        {
            _own = $"{Random.Shared.NextInt64():x}";
            Keep([_own, .. Known.AsString.Split(' ', StringSplitOptions.RemoveEmptyEntries).Take(MostKept - 1)]);
        }
        return Known.AsString;
    }

    /// <summary>The log-in has succeeded. Another one comes after it.</summary>
    public void Settle() => _own = "";

    /// <summary>The user closes the game that is logged in.</summary>
    public static void Close()
    {
        if (Known.AsString.Split(' ') is [{ Length: > 0 } own, .. var earlier]) Keep([own.TrimEnd(Closed) + Closed, .. earlier]);
    }

    private static void Keep(IEnumerable<string> names)
    {
        Known.AsString = string.Join(' ', names);
        // Before anything is sent: a game that dies can't do it any more.
        SettingsManager.Instance.Save();
    }
}
