namespace Zendria.Client.MatchNetwork.Sockets;

/// <summary>Knows every socket of the network inside this process by host and port.</summary>
public static class VirtualSocketHub
{
    public const string LocalAddress = "localhost";

    private static readonly Dictionary<string, string> s_addressAliases = new() { ["127.0.0.1"] = LocalAddress };
    private static readonly Dictionary<string, Host> s_hosts = [];
    private static readonly Lock s_lock = new();

    public static string TranslateAddress(string address) => s_addressAliases.GetValueOrDefault(address, address);

    /// <summary>Ports only rise: one that was used is never handed out again.</summary>
    public static int GetFreePortForHost(string address)
    {
        lock (s_lock)
        {
            return (s_hosts.GetValueOrDefault(TranslateAddress(address))?.MaxPort ?? 0) + 1;
        }
    }

    /// <returns>False if the port is taken.</returns>
    public static bool RegisterNode(GenericNetworkNode node)
    {
        var address = TranslateAddress(node.Address);
        lock (s_lock)
        {
            if (!s_hosts.TryGetValue(address, out var host)) s_hosts.Add(address, host = new Host());
            return host.Add(node);
        }
    }

    public static bool UnregisterNode(GenericNetworkNode node)
    {
        lock (s_lock)
        {
            return s_hosts.GetValueOrDefault(TranslateAddress(node.Address))?.Remove(node) ?? false;
        }
    }

    public static GenericNetworkNode? GetNode(string address, int port)
    {
        lock (s_lock)
        {
            return s_hosts.GetValueOrDefault(TranslateAddress(address))?.Find(port);
        }
    }

    private sealed class Host
    {
        private readonly Dictionary<int, GenericNetworkNode> _nodes = [];

        public int MaxPort { get; private set; }

        public GenericNetworkNode? Find(int port) => _nodes.GetValueOrDefault(port);

        public bool Add(GenericNetworkNode node)
        {
            if (!_nodes.TryAdd(node.LocalPort, node)) return false;
            MaxPort = Math.Max(MaxPort, node.LocalPort);
            return true;
        }

        // A listener that found its port taken must not push the owner out.
        public bool Remove(GenericNetworkNode node) => Find(node.LocalPort) == node && _nodes.Remove(node.LocalPort);
    }
}
