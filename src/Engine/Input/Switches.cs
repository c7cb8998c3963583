/*
 * Stamps each press, release and repeat with the number of the current step. BeginStep raises that
 * number, which outdates all stamps without clearing the arrays.
 */
namespace Zendria.Engine.Input;

/// <summary>Keys or buttons: held or not, and what happened to each in the current step.</summary>
internal sealed class Switches(int count)
{
    private readonly bool[] _held = new bool[count];
    private readonly int[] _pressed = new int[count];
    private readonly int[] _released = new int[count];
    private readonly int[] _repeated = new int[count];
    /// <summary>
    /// Starts above the zeros in the new arrays, or everything would seem pressed in the first
    /// step.
    /// </summary>
    private int _step = 1;

    public void BeginStep() => _step++;

    public bool IsHeld(int index) => _held[index];

    public bool WasPressed(int index) => _pressed[index] == _step;

    public bool WasReleased(int index) => _released[index] == _step;

    public bool WasRepeated(int index) => _repeated[index] == _step;

    public bool HasChanged(int index) => WasPressed(index) || WasReleased(index);

    public void Change(int index, bool held)
    {
        // A press of what is already held leaves no new stamp.
        if (_held[index] == held) return;
        _held[index] = held;
        (held ? _pressed : _released)[index] = _step;
    }

    public void Repeat(int index) => _repeated[index] = _step;
}
