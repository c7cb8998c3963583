/*
 * Sends a key to a headless host as a press and a release, with one step after each.
 */
using Zendria.Engine.Input;

namespace Zendria.Client.Tests;

internal static class HostInput
{
    /// <summary>Presses a key for one step.</summary>
    public static void Press(this HeadlessHost host, Key key)
    {
        host.App.Input.Press(key);
        host.Step();
        host.App.Input.Release(key);
        host.Step();
    }
}
