/*
 * Decides how InputState applies an InputEvent and when it must wait.
 */
namespace Zendria.Engine.Input;

internal enum InputKind
{
    Move,
    ButtonDown,
    ButtonUp,
    KeyDown,
    KeyUp,
    KeyRepeat,
    Character,
    Wheel,
}
