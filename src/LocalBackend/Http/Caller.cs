using System.Net;
using System.Net.Sockets;

namespace Zendria.LocalBackend.Http;

/// <summary>Whose requests a limit counts together.</summary>
internal static class Caller
{
    /// <returns>The empty text for all games on this machine.</returns>
    public static string Of(IPAddress? address) => address switch
    {
        null => "",
        { IsIPv4MappedToIPv6: true } => $"{address.MapToIPv4()}",
        // A home often gets all addresses that begin so, and chooses the rest itself, as often as it likes.
        { AddressFamily: AddressFamily.InterNetworkV6 } when !IPAddress.IsLoopback(address) =>
            $"{new IPAddress([.. address.GetAddressBytes().AsSpan(..7), .. new byte[9]])}/56",
        _ => $"{address}",
    };
}
