using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Zendria.Client.Backend;

/// <summary>What one run of the game leaves to the next, so that nobody has to log in twice.</summary>
public static class SavedLogin
{
    private static SettingsManager Settings => SettingsManager.Instance;

    private static TextSealer Sealer => GameApp.Current.System(static app => new TextSealer(app.Platform.DataFolder));

    public static void Write(IReadOnlyDictionary<string, string> info, bool guest, VorizaServerInfo? server)
    {
        Settings["login.saved-guest"].AsBool = guest;
        Settings["login.saved-tokens"].AsBool = true;
        Settings["login.saved-data"].AsString = Sealer.Seal(JObject.FromObject(info).ToString(Formatting.None));
        if (server != null)
        {
            Settings["login.saved-server"].AsString = server.tag;
            Settings["login.saved-server-info"].AsString = server.SerializeToSingleJSON().ToString(Formatting.None);
        }
        Settings.Save();
    }

    /// <summary>None when there is nothing to log in with. A record that can't be read is thrown away.</summary>
    public static IReadOnlyDictionary<string, string>? Read()
    {
        if (!Settings["login.saved-tokens"].AsBool && !Settings["login.saved-guest"].AsBool && !StaticData.autologinOverride) return null;
        try
        {
            if (Sealer.Unseal(Settings["login.saved-data"].AsString) is { } record)
                return JsonText.ParseObject(record).Properties().ToDictionary(static member => member.Name, static member => member.Value.StrValue());
        }
        catch (Exception failure) when (failure is JsonException or ArgumentException)
        {
            EngineLog.Warning(failure.GetType().Name);
        }
        EngineLog.Error("Saved auth token data is corrupt, resetting");
        Settings["login.saved-tokens"].AsBool = false;
        Settings["login.saved-data"].AsString = "";
        return null;
    }
}
