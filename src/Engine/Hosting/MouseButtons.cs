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

    // Where they were, the first one first.
    private readonly List<Vector2>[] _unseen = [[], [], []];

    // Presses that were seen here before they were counted.
    private readonly int[] _uncounted = new int[3];
    private readonly int[] _polls = new int[3];

    public Vector2 Wheel => _clicks.Wheel;

    /// <param name="position">Of the pointer, as the game counts it.</param>
    public void Read(Vector2 position)
    {
        foreach (var press in _clicks.Take())
            if (Raylib.IsCursorOnScreen()) Count(press);
        for (var i = 0; i < _held.Length; i++)
        {
            Follow(i, Raylib.IsMouseButtonDown((Raylib_cs.MouseButton)i), position);
            ReportMissed(i, position);
        }
    }

    public void Dispose() => _clicks.Dispose();

    private void Count(QuickPress press)
    {
        if (_uncounted[press.Button] > 0) _uncounted[press.Button]--;
        else _unseen[press.Button].Add(WindowInput.FromTop(press.Place, Raylib.GetScreenHeight()));
    }

    private void Follow(int index, bool held, Vector2 position)
    {
        if (held == _held[index]) return;
        _held[index] = held;
        if (held) Press(index, position);
        else input.Release((MouseButton)index);
    }

    private void Press(int index, Vector2 position)
    {
        // It is the last one that was counted: those before it are over.
        if (_unseen[index] is { Count: > 0 } unseen) unseen.RemoveAt(unseen.Count - 1);
        else _uncounted[index]++;
        Report(index, position);
        input.Press((MouseButton)index);
    }

    private void ReportMissed(int index, Vector2 position)
    {
        if (_unseen[index].Count == 0 && _uncounted[index] == 0 || _held[index])
        {
            _polls[index] = 0;
            return;
        }
        if (++_polls[index] < Patience) return;
        Report(index, position);
        _uncounted[index] = 0;
    }

    private void Report(int index, Vector2 position)
    {
        if (_unseen[index].Count == 0) return;
        foreach (var place in _unseen[index])
        {
            input.Move(place);
            input.Press((MouseButton)index);
            input.Release((MouseButton)index);
        }
        input.Move(position);
        _unseen[index].Clear();
    }
}
