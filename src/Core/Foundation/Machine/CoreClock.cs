namespace Zendria.Core.Foundation.Machine;

/// <summary>The one clock of the rules; the game replaces the provider with its own clock, tests with a stepped one.</summary>
public static class CoreClock
{
    public static TimeProvider Provider { get; set; } = TimeProvider.System;

    public static DateTime UtcNow => Provider.GetUtcNow().UtcDateTime;
}
