namespace Zendria.Engine.Platform;

/// <param name="Address">To be passed on.</param>
/// <param name="Warnings">What the service doesn't like about the long link.</param>
public sealed record ShortLink(Uri Address, IReadOnlyList<string> Warnings);
