using System.Text;
using Raylib_cs;
using Zendria.Engine.Input;

namespace Zendria.Engine.Hosting;

/// <summary>Turns what the window reports into input. To be read after every poll, so that no quick press is lost.</summary>
internal sealed class WindowInput(InputState input) : IDisposable
{
    // Beside its place, what each key was reported as.
    private readonly List<(KeyboardKey Place, Key Key)> _held = [];
    private readonly MouseButtons _buttons = new(input);
    private readonly Touch[] _touches = new Touch[10];
    private Vector2 _position;
    private bool _closeWish;

    /// <summary>True once after the user has asked to close the window. Every poll forgets the wish, so it is kept here.</summary>
    public bool TakeCloseWish()
    {
        var wish = _closeWish;
        _closeWish = false;
        return wish;
    }

    public void Poll()
    {
        Raylib.PollInputEvents();
        Read();
    }

    public void Read()
    {
        _closeWish |= Raylib.WindowShouldClose();
        var position = FromTop(Raylib.GetMousePosition(), Raylib.GetScreenHeight());
        if (position != _position) input.Move(position);
        _position = position;
        _buttons.Read(position);
        ReadKeys();
        // Held keys type on without being pressed.
        while (ReadCharacter()) { }
        if (_buttons.Wheel is var wheel && wheel != Vector2.Zero) input.Scroll(wheel.Y, wheel.X);
        ReadTouches();
    }

    public void Dispose() => _buttons.Dispose();

    // The window counts from its top, the game from the bottom. A pixel's own height is taken off too.
    internal static Vector2 FromTop(Vector2 position, int screenHeight) => new(position.X, screenHeight - 1 - position.Y);

    private void ReadKeys()
    {
        for (var i = _held.Count - 1; i >= 0; i--)
        {
            var (place, key) = _held[i];
            if (Raylib.IsKeyPressedRepeat(place)) input.Repeat(key);
            if (Raylib.IsKeyDown(place)) continue;
            input.Release(key);
            _held.RemoveAt(i);
        }
        for (var code = Raylib.GetKeyPressed(); code != 0; code = Raylib.GetKeyPressed())
        {
            if (code is < 0 or >= 512) continue;
            if (!_held.Exists(held => (int)held.Place == code))
            {
                var key = IsControlHeld ? KeyLetters.Find((Key)code) : (Key)code;
                input.Press(key);
                // One that is up again already is released at the next reading.
                _held.Add(((KeyboardKey)code, key));
            }
            // The window keeps letters and keys apart. Whoever types fast has gone on to the next field in the same picture.
            if (IsTyping(code)) ReadCharacter();
        }
    }

    private bool IsControlHeld => _held.Exists(static held => held.Key is Key.LeftControl or Key.RightControl);

    /// <summary>Letters, digits and signs, also those of the keypad.</summary>
    private static bool IsTyping(int code) => code is < (int)Key.Escape or >= (int)Key.Keypad0 and < (int)Key.KeypadEnter;

    private bool ReadCharacter()
    {
        var code = Raylib.GetCharPressed();
        if (Rune.IsValid(code) && code != 0) input.Type(new Rune(code));
        return code != 0;
    }

    private void ReadTouches()
    {
        var count = Math.Min(Raylib.GetTouchPointCount(), _touches.Length);
        for (var i = 0; i < count; i++)
            _touches[i] = new Touch(Raylib.GetTouchPointId(i), FromTop(Raylib.GetTouchPosition(i), Raylib.GetScreenHeight()));
        input.SetTouches(_touches.AsSpan(0, count));
    }
}
