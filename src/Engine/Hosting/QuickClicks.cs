using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zendria.Engine.Hosting;

/// <summary>
/// Counts the presses of the mouse's buttons and the turns of its wheel. The window library only tells which buttons are down, so
/// it misses a touchpad's tap that is over before it looks, and of several turns it tells the last. Where no system is known,
/// nothing is counted.
/// </summary>
internal class QuickClicks : IDisposable
{
    private readonly List<QuickPress> _presses = [];

    public static QuickClicks Create() =>
        OperatingSystem.IsLinux() ? new XClicks() : OperatingSystem.IsWindows() ? new WindowsClicks() : new QuickClicks();

    /// <summary>By how many notches the last <see cref="Take"/> found the wheel turned. Turns of which the window doesn't hear are meant for others.</summary>
    public Vector2 Wheel => Raylib.GetMouseWheelMoveV() is var last && last == Vector2.Zero ? last : Vector2.MaxMagnitude(last, Turned);

    /// <summary>What was counted of the wheel.</summary>
    protected Vector2 Turned { get; set; }

    /// <summary>Presses since the last call, whatever lies under the pointer.</summary>
    public ReadOnlySpan<QuickPress> Take()
    {
        _presses.Clear();
        Turned = Vector2.Zero;
        Count(_presses);
        return CollectionsMarshal.AsSpan(_presses);
    }

    public virtual void Dispose()
    {
    }

    protected virtual void Count(List<QuickPress> presses)
    {
    }
}
