using Raylib_cs;
using Zendria.Engine.Input;
using MouseButton = Zendria.Engine.Input.MouseButton;

namespace Zendria.Engine.Hosting;

/// <summary>Reports the mouse's buttons, with the clicks that were over between two polls.</summary>
internal sealed class MouseButtons(InputState input) : IDisposable
{
    // Both ways of hearing of a press may differ by a moment, so a click counts as missed only after some polls.
    private const int Patience = 3;

    private readonly QuickClicks _clicks = QuickClicks.Create();
    private readonly bool[] _held = new bool[3];
    private readonly int[] _unseen = new int[3];
    private readonly int[] _polls = new int[3];

    public Vector2 Wheel => _clicks.Wheel;

    public void Read()
    {
        var pressed = _clicks.Take();
        for (var i = 0; i < _held.Length; i++)
        {
            if (Raylib.IsCursorOnScreen()) _unseen[i] += pressed[i];
            Follow(i, Raylib.IsMouseButtonDown((Raylib_cs.MouseButton)i));
            ReportMissed(i);
        }
    }

    public void Dispose() => _clicks.Dispose();

    private void Follow(int index, bool held)
    {
        if (held == _held[index]) return;
        _held[index] = held;
        if (held) input.Press((MouseButton)index);
        else input.Release((MouseButton)index);
        if (held) _unseen[index]--;
    }

    private void ReportMissed(int index)
    {
        // Below zero, a press was seen here first.
        if (_unseen[index] == 0 || _held[index])
        {
            _polls[index] = 0;
            return;
        }
        if (++_polls[index] < Patience) return;
        for (; _unseen[index] > 0; _unseen[index]--)
        {
            input.Press((MouseButton)index);
            input.Release((MouseButton)index);
        }
        _unseen[index] = 0;
    }
}
