namespace Zendria.Client.Backend;

/// <summary>
/// Names each log-in of this start of the game, and keeps the names of earlier ones. A line may still bring what those have said, and the
/// backend mustn't heed it once somebody plays on.
/// </summary>
internal sealed class StartNames
{
    /// <summary>What their setting's name begins with.</summary>
    public const string Key = "login.starts-";

    private const int MostKept = 10;

    private string _own = "";

    public static StartNames Current => GameApp.Current.System(static _ => new StartNames());

    /// <summary>The newest first. A folder may be copied to another computer while its game runs: there, it isn't an earlier one.</summary>
    private static SettingsManager.Preference Known => SettingsManager.Instance[$"{Key}{Environment.MachineName}"];

    /// <summary>Of each server: another one doesn't know it.</summary>
    private static SettingsManager.Preference Closed => SettingsManager.Instance["login.closed-start" + SavedLogin.Here];

    /// <summary>Until a log-in has succeeded all go by one name, so that many tries push out no other.</summary>
    /// <returns>What the next one tells.</returns>
    public IReadOnlyDictionary<string, string> Begin()
    {
        if (_own == "")
        {
            _own = $"{Random.Shared.NextInt64():x}";
            Known.AsString = string.Join(' ', Known.AsString.Split(' ', StringSplitOptions.RemoveEmptyEntries).Take(MostKept - 1).Prepend(_own));
            // Before anything is sent: a game that dies can't do it any more.
            SettingsManager.Instance.Save();
        }
        return new Dictionary<string, string> { ["start"] = _own, ["earlier"] = Known.AsString.Replace(_own, "").Trim(), ["closed"] = Closed.AsString };
    }

    /// <summary>The log-in has succeeded. Another one comes after it.</summary>
    public void Settle() => _own = "";

    /// <summary>The user closes the game that is logged in.</summary>
    /// <param name="isHeard">Whether the backend has answered the farewell. Otherwise the next log-in brings it.</param>
    public static void Close(bool isHeard)
    {
        Closed.AsString = isHeard ? "" : Known.AsString.Split(' ')[0];
        SettingsManager.Instance.Save();
    }
}
