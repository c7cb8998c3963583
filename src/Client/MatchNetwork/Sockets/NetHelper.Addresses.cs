/*
 * Finds the IPv4 addresses of this host and works out where to broadcast from them.
 * FindLocalInterfaces picks the interfaces, FindAddresses flattens them to IPv4 entries, and the
 * public address methods pass their results through Announce, which drops duplicates and prints
 * the rest. Nothing is cached, so each call asks the system again.
 */
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Zendria.Client.MatchNetwork.Sockets;

public static partial class NetHelper
{
    /// <summary>The cable, wireless and (if asked for) loopback interfaces that are up; none of virtual machines.</summary>
    public static IReadOnlyList<NetworkInterface> FindLocalInterfaces(bool includeLoopback) =>
    [
        .. NetworkInterface.GetAllNetworkInterfaces().Where(item =>
            item is { OperationalStatus: OperationalStatus.Up, IsReceiveOnly: false }
            && IsWanted(item.NetworkInterfaceType, includeLoopback)
            && !item.Name.Contains("VirtualBox", StringComparison.Ordinal)),
    ];

    public static IReadOnlyList<IPAddress> FindLocalAddresses(bool includeLoopback) =>
        Announce("Network IP : ", FindAddresses(includeLoopback).Select(found => found.Address));

    public static IReadOnlyList<IPAddress> FindBroadcastAddresses() =>
        Announce("Broadcasting on : ", FindAddresses(true).Select(found => BroadcastAddress(found.Address, found.IPv4Mask)));

    /// <summary>
    /// Keeps the network bits and sets all host bits: an own byte of 20 stays 20 under a mask byte
    /// of 255 and becomes 255 under 0. Both arguments need the same length, as Zip stops at the
    /// shorter one.
    /// </summary>
    public static IPAddress BroadcastAddress(IPAddress address, IPAddress mask) =>
        new([.. address.GetAddressBytes().Zip(mask.GetAddressBytes(), (own, bits) => (byte)(own | ~bits))]);

    private static bool IsWanted(NetworkInterfaceType type, bool includeLoopback) => type switch
    {
        NetworkInterfaceType.Ethernet or NetworkInterfaceType.Wireless80211 => true,
        NetworkInterfaceType.Loopback => includeLoopback,
        _ => false,
    };

    /// <summary>
    /// Other address families are dropped here, because the broadcast calculation needs an IPv4
    /// mask.
    /// </summary>
    private static IEnumerable<UnicastIPAddressInformation> FindAddresses(bool includeLoopback) =>
        FindLocalInterfaces(includeLoopback)
            .SelectMany(item => item.GetIPProperties().UnicastAddresses)
            .Where(found => found.Address.AddressFamily == AddressFamily.InterNetwork);

    private static List<IPAddress> Announce(string label, IEnumerable<IPAddress> addresses)
    {
        // Put in a list first, so the lazy query runs once for both printing and returning. Two
        // interfaces on one subnet yield a single broadcast address.
        List<IPAddress> distinct = [.. addresses.Distinct()];
        distinct.ForEach(address => Console.WriteLine(label + address));
        return distinct;
    }
}
