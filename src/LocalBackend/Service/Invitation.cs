/*
 * Turns the URLs a server listens on into the text its host reads at start. Print parses them,
 * judges whether only this computer can connect, and has Addresses expand each binding into what a
 * player can enter. A wildcard binding goes through OfThisMachine, which lists the IPv4 addresses
 * of the network cards that are up.
 */
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Zendria.LocalBackend.Service;

/// <summary>Tells the host what his friends need.</summary>
internal static class Invitation
{
    /// <param name="urls">Where the server listens.</param>
    /// <param name="folder">Where it has its data: with another one, all friends would find new teams.</param>
    public static void Print(IEnumerable<string> urls, string folder)
    {
        var bindings = urls.Select(BindingAddress.Parse).ToList();
        // One binding beyond loopback is enough to make the server open, and to bring the advice
        // on firewall and router below.
        var isClosed = bindings.TrueForAll(static binding => binding.Host is "localhost" or "127.0.0.1" or "[::1]");
        // Order is kept from here to the output: the hint "most likely the first" relies on the
        // card with a gateway leading the list.
        var addresses = bindings.SelectMany(Addresses).ToList();
        Console.WriteLine($"The server is ready{(isClosed ? ", for this computer only" : "")}. Its address{(addresses.Count > 1 ? ", most likely the first" : "")}:\n");
        foreach (var address in addresses) Console.WriteLine($"    {address}");
        Console.WriteLine("\nWrite it into a text file server.txt beside Zendria, or start the game with --server and the address.");
        if (!isClosed)
        {
            Console.WriteLine("Friends do the same, or get your whole folder with that file.");
            if (OperatingSystem.IsWindows()) Console.WriteLine("Windows may ask whether others can reach this program: allow it.");
            // Bindings that share a port name it once.
            var ports = string.Join(" and ", bindings.Select(static binding => binding.Port).Distinct());
            Console.WriteLine($"If they can't reach it: this computer's firewall has to let TCP port {ports} through. So has the router, for friends elsewhere.");
        }
        Console.WriteLine($"The teams are kept in {folder}");
        Console.WriteLine("Ctrl+C ends the server.");
    }

    private static IEnumerable<string> Addresses(BindingAddress binding)
    {
        // A wildcard is no address to connect to, so the machine's own take its place; a named
        // host stays as it is.
        var hosts = binding.Host is "*" or "+" or "[::]" or "0.0.0.0" ? OfThisMachine() : [binding.Host];
        return hosts.Select(host => binding switch
        {
            { Scheme: "http", Port: VorizaServerInfo.UsualPort } => host,
            { Scheme: "http" } => $"{host}:{binding.Port}",
            _ => $"{binding.Scheme}://{host}:{binding.Port}",
        });
    }

    /// <summary>First the one that leads to the router: the others belong to virtual machines and the like.</summary>
    private static IEnumerable<string> OfThisMachine() =>
        from card in NetworkInterface.GetAllNetworkInterfaces()
        where card.OperationalStatus == OperationalStatus.Up && card.NetworkInterfaceType != NetworkInterfaceType.Loopback
        let properties = card.GetIPProperties()
        orderby properties.GatewayAddresses.Count descending
        from address in properties.UnicastAddresses
        where address.Address.AddressFamily == AddressFamily.InterNetwork
        select $"{address.Address}";
}
