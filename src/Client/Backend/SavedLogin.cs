using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zendria.Core.Records;

namespace Zendria.Client.Backend;

/// <summary>What one run of the game leaves to the next, so that nobody has to log in twice.</summary>
public static class SavedLogin
{
    private static SettingsManager Settings => SettingsManager.Instance;

    private static SettingsManager.Preference Data => Settings["login.saved-data"];

    /// <summary>The same once more: a guest has no other way to his team.</summary>
    private static SettingsManager.Preference Copy => Settings["login.saved-copy"];

    private static TextSealer Sealer => GameApp.Current.System(static app => new TextSealer(app.Platform.DataFolder));

    /// <summary>There is a log-in, but only the computer that it comes from can open it.</summary>
    public static bool IsOfOtherComputer => Data.AsString.Length > 0 && Sealer.IsOfOtherComputer;

    /// <summary>Reads the user's files, unless that is done. While it fails they may be whole: nobody should begin anew then.</summary>
    /// <exception cref="IOException">Another program has them. <see cref="UnauthorizedAccessException"/>: the user may not read them.</exception>
    public static void Prepare()
    {
        if (GameApp.Current.Prefs.Load()) Settings.Load();
        _ = Sealer;
    }

    public static void Write(IReadOnlyDictionary<string, string> info, bool guest, VorizaServerInfo? server)
    {
        Settings["login.saved-guest"].AsBool = guest;
        Settings["login.saved-tokens"].AsBool = true;
        Data.AsString = Copy.AsString = Sealer.Seal(JObject.FromObject(info).ToString(Formatting.None));
        if (server != null)
        {
            Settings["login.saved-server"].AsString = server.tag;
            Settings["login.saved-server-info"].AsString = server.SerializeToSingleJSON().ToString(Formatting.None);
        }
        Settings.Save();
    }

    public static IReadOnlyDictionary<string, string>? Read() => Read(out _);

    /// <summary>None when there is nothing to log in with. A record that can't be read is thrown away.</summary>
    /// <param name="isLost">There was one, and the user should know why he begins anew.</param>
    public static IReadOnlyDictionary<string, string>? Read(out bool isLost)
    {
        isLost = GameApp.Current.Prefs.TakeLoss();
        if (!Settings["login.saved-tokens"].AsBool && !Settings["login.saved-guest"].AsBool && !StaticData.autologinOverride) return null;
        if ((Open(Data.AsString) ?? Open(Copy.AsString)) is { } known) return known;
        isLost |= Data.AsString.Length > 0;
        EngineLog.Error("Saved auth token data is corrupt, resetting");
        Forget();
        return null;
    }

    /// <summary>The next start doesn't know the user any more. To be saved by the caller.</summary>
    public static void Forget()
    {
        Settings["login.saved-tokens"].AsBool = false;
        Data.AsString = Copy.AsString = "";
    }

    private static Dictionary<string, string>? Open(string text)
    {
        try
        {
            return Sealer.Unseal(text) is { } record
                ? JsonText.ParseObject(record).Properties().ToDictionary(static member => member.Name, static member => member.Value.StrValue())
                : null;
        }
        catch (Exception failure) when (failure is JsonException or ArgumentException)
        {
            EngineLog.Warning(failure.GetType().Name);
            return null;
        }
    }
}
