using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zendria.Core.Records;
using Zendria.Core.Records.People;

namespace Zendria.Client.Backend;

/// <summary>
/// What one run of the game leaves to the next, so that nobody has to log in twice. Each server that the player names has a log-in
/// of its own, kept by its tag and address together: the tag alone is only a name, which another server can take.
/// </summary>
public static class SavedLogin
{
    private static SettingsManager Settings => SettingsManager.Instance;

    private static string Tag => StaticData.selectedServer?.tag ?? "";

    /// <summary>Ends the name of each setting that belongs to the user's team on a named server. Empty at home.</summary>
    public static string Here => NamedServer.Address is null ? "" : PlaceOf(StaticData.selectedServer?.url);

    /// <summary>Where the server of this tag was when the user last came in.</summary>
    public static SettingsManager.Preference LastAddress => Settings[$"login.last-address@{Tag}"];

    public static SettingsManager.Preference LastTeam => Settings[$"login.last-team@{Tag}"];

    private static SettingsManager.Preference IsGuest => Settings["login.saved-guest" + Here];

    private static SettingsManager.Preference HasTokens => Settings["login.saved-tokens" + Here];

    private static SettingsManager.Preference Data => Settings["login.saved-data" + Here];

    /// <summary>The same once more: a guest has no other way to his team.</summary>
    private static SettingsManager.Preference Copy => Settings["login.saved-copy" + Here];

    private static TextSealer Sealer => GameApp.Current.System(static app =>
    {
        var sealer = new TextSealer(app.Platform.DataFolder);
        app.Prefs.Flushing += sealer.StoreKey;
        return sealer;
    });

    /// <summary>There is a log-in, but only the computer that it comes from can open it.</summary>
    public static bool IsOfOtherComputer => Data.AsString.Length > 0 && Sealer.IsOfOtherComputer;

    /// <summary>Reads the user's files, unless that is done. While it fails they may be whole: nobody should begin anew then.</summary>
    /// <exception cref="IOException">Another program has them. <see cref="UnauthorizedAccessException"/>: the user may not read them.</exception>
    public static void Prepare()
    {
        if (GameApp.Current.Prefs.Load()) Settings.Load();
        _ = Sealer;
    }

    public static void Write(IReadOnlyDictionary<string, string> info, VorizaUser? account, VorizaServerInfo? server)
    {
        IsGuest.AsBool = account?.Guest ?? false;
        HasTokens.AsBool = true;
        Data.AsString = Copy.AsString = Sealer.Seal(JObject.FromObject(info).ToString(Formatting.None));
        if (server != null)
        {
            Settings["login.saved-server"].AsString = server.tag;
            Settings["login.saved-server-info"].AsString = server.SerializeToSingleJSON().ToString(Formatting.None);
        }
        if (NamedServer.Address is { } address)
        {
            LastAddress.AsString = address.AbsoluteUri;
            if (account?.Team is { } team) LastTeam.AsString = team.Name;
        }
        Settings.Save();
    }

    public static IReadOnlyDictionary<string, string>? Read() => Read(out _);

    /// <summary>None when there is nothing to log in with. A record that can't be read is thrown away.</summary>
    /// <param name="isLost">There was one, and the user should know why he begins anew.</param>
    public static IReadOnlyDictionary<string, string>? Read(out bool isLost)
    {
        isLost = GameApp.Current.Prefs.TakeLoss();
        if (!HasTokens.AsBool && !IsGuest.AsBool && !StaticData.autologinOverride) return null;
        if ((Open(Data.AsString) ?? Open(Copy.AsString)) is { } known) return known;
        isLost |= Data.AsString.Length > 0;
        EngineLog.Error("Saved auth token data is corrupt, resetting");
        Forget();
        return null;
    }

    /// <summary>The log-in to a server of this tag that was elsewhere. Only the user can know whether it has moved, or another one has taken the tag.</summary>
    public static IReadOnlyDictionary<string, string>? FindMoved()
    {
        if (NamedServer.Address is null || Data.AsString.Length > 0 || LastAddress.AsString.Length == 0) return null;
        var there = PlaceOf(LastAddress.AsString);
        return Open(Settings["login.saved-data" + there].AsString) ?? Open(Settings["login.saved-copy" + there].AsString);
    }

    /// <summary>
    /// The user has a team at this address, but a server answers there now on which he has never been: its host may have started it
    /// with other data.
    /// </summary>
    public static bool IsOfOtherServer
    {
        get
        {
            if (NamedServer.Address is not { } address || LastAddress.AsString == address.AbsoluteUri) return false;
            var prefs = GameApp.Current.Prefs;
            return prefs.Keys.Any(key => key.Contains(".login.saved-data@", StringComparison.Ordinal)
                && key.EndsWith($"@{address.AbsoluteUri}", StringComparison.Ordinal) && prefs.Get(key).Length > 0);
        }
    }

    /// <summary>The next start doesn't know the user any more. To be saved by the caller.</summary>
    public static void Forget()
    {
        HasTokens.AsBool = false;
        Data.AsString = Copy.AsString = "";
        // He has been here, and isn't asked for a team from elsewhere again.
        LastAddress.AsString = NamedServer.Address?.AbsoluteUri ?? "";
    }

    /// <summary>
    /// Forgets all that the user has set, and himself. What he has on other servers stays his, and a late word of this game still mustn't
    /// end the next one's session.
    /// </summary>
    public static void FactoryReset()
    {
        // Only what belongs to a named server has such a sign in its key.
        var here = Here;
        Settings.FactoryReset(key => key.Contains('@') && !key.EndsWith(here, StringComparison.Ordinal) || key.Contains(StartNames.Key, StringComparison.Ordinal));
    }

    private static string PlaceOf(string? address) => $"@{Tag}@{address}";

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
