/*
 * Settles which backend the start goes to and remembers it for the next one. ChooseServer first
 * drops a choice saved by an older build, then takes the saved server if the list still has it.
 * Otherwise FindTarget derives a tag from the branch or a debug flag, and "custom" leads to
 * ReadCustomServer and its file. If none of these yields a server, the first one on the list is
 * taken. The outcome is saved together with the build number.
 */
using Zendria.Client.Backend;
using Zendria.Core.Records;

namespace Zendria.Client.FrontEnd.Boot;

// Which of the known backends a new user comes to: the one he had, or the one that his build belongs to.
public sealed partial class BootPanel
{
    /// <summary>
    /// Asked in this order, so the first flag that is set wins when there are several.
    /// </summary>
    private static readonly (DebugFlag Flag, string Target)[] s_overrides =
    [
        (DebugFlag.SERVER_OVERRIDE_MASTER, "master"), (DebugFlag.SERVER_OVERRIDE_STAGING, "staging"),
        (DebugFlag.SERVER_OVERRIDE_DEVELOP, "develop"), (DebugFlag.SERVER_OVERRIDE_LOCAL, "localhost"),
        (DebugFlag.SERVER_OVERRIDE_CUSTOM_IP, "custom"),
    ];

    /// <param name="servers">At least one.</param>
    /// <param name="branch">Of this build.</param>
    internal static VorizaServerInfo ChooseServer(IReadOnlyList<VorizaServerInfo> servers, string branch)
    {
        ForgetOutdatedServer();
        // A saved server comes before the debug flags: with "staging" saved and listed,
        // SERVER_OVERRIDE_DEVELOP has no effect until the saved tag is gone.
        var (target, server) = FindSavedServer(servers) is { } saved ? (saved.tag, saved) : FindTarget(servers, branch);
        if (server is null)
        {
            server = servers[0];
            EngineLog.Warning($"Couldn't find a server for target '{target}', using first one on the list : {server.tag}");
        }
        else EngineLog.Info($"Found target server : {target} -> {server.tag}");
        // A server from the custom file is saved as "custom", not by its own tag, so that the next
        // start goes through FindTarget again, unless a listed server has that very tag.
        ServerDirectory.Saved.AsString = target == "custom" && !servers.Contains(server) ? target : server.tag;
        Settings["login.saved-server-build"].AsLong = UIManager.BuildID;
        Settings.Save();
        return server;
    }

    // A new build may belong to another server.
    private static void ForgetOutdatedServer()
    {
        if (Settings["login.saved-server-build"].AsLong >= UIManager.BuildID) return;
        EngineLog.Info("Outdated saved server info, resetting...");
        ServerDirectory.Saved.AsString = "";
        Settings.Save();
    }

    private static VorizaServerInfo? FindSavedServer(IEnumerable<VorizaServerInfo> servers)
    {
        var tag = ServerDirectory.Saved.AsString;
        if (tag.Trim().Length == 0 || servers.FirstOrDefault(server => server.tag == tag) is not { } saved) return null;
        EngineLog.Info($"Found in anounced servers : {saved.displayName} (saved)");
        return saved;
    }

    private static (string Target, VorizaServerInfo? Server) FindTarget(IEnumerable<VorizaServerInfo> servers, string branch)
    {
        var target = ServerDirectory.TargetOf(branch);
        if (s_overrides.FirstOrDefault(static entry => CheckFileFlag(entry.Flag)) is { Target: { } wanted } forced)
        {
            EngineLog.Warning($"{forced.Flag} is set.");
            target = wanted;
        }
        if (target == "custom") return (target, ReadCustomServer());
        // A prefix is enough, and the order of the list decides: "staging" finds "staging-2", but
        // not "Staging".
        var server = servers.FirstOrDefault(server => server.tag.StartsWith(target, StringComparison.Ordinal));
        if (server is not null) EngineLog.Info($"Found in anounced servers : {server.displayName} (starts with '{target}')");
        return (target, server);
    }

    private static VorizaServerInfo? ReadCustomServer()
    {
        const string name = "custom-server.json";
        var file = File.Exists(name) ? name : Path.Combine(DataFolder, name);
        var text = "";
        if (File.Exists(file)) Try(() => text = File.ReadAllText(file));
        else EngineLog.Info("Found custom flag, but custom-server.json is missing");
        if (text.Length == 0) EngineLog.Info("Found custom flag and file, but no server info");
        // Only the first entry of the file counts. Null sends ChooseServer to the first server on
        // the list.
        if (ServerDirectory.Parse(text) is not [var server, ..]) return null;
        EngineLog.Info($"Found a custom server : {server.displayName}");
        return server;
    }
}
