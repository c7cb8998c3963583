/*
 * Empties SDL's event queue at each call of Listen and turns the events, one by one, into calls on
 * the game's InputState. Take sorts them by type: buttons, keys and fingers have methods of their
 * own, and types it doesn't know go to the window. Between events it keeps which key each place on
 * the keyboard was pressed as, and which fingers are down; repeats, releases and later touches
 * depend on both.
 */
using System.Runtime.InteropServices;
using SDL;
using Zendria.Engine.Input;
using static SDL.SDL3;

namespace Zendria.Engine.Hosting;

/// <summary>Turns what the system tells, in its order, into the game's input.</summary>
internal sealed unsafe class WindowInput(InputState input, Window window)
{
    // By a key's place, what it was reported as: Control may be up before the letter is.
    private readonly Key[] _pressed = new Key[(int)SDL_Scancode.SDL_SCANCODE_COUNT];
    private readonly List<Touch> _touches = [];

    /// <summary>Takes in everything that has happened since the last call.</summary>
    public void Listen()
    {
        SDL_Event next;
        while (SDL_PollEvent(&next)) Take(next);
    }

    private void Take(in SDL_Event next)
    {
        switch (next.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                input.Move(window.FindPixel(next.motion.x, next.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                TakeButton(next.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                // SDL counts a turn to the right as positive; the game gets it as negative.
                input.Scroll(next.wheel.y, -next.wheel.x);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                TakeKey(next.key);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                input.Release(_pressed[(int)next.key.scancode]);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                input.Type(next.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION or SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                TakeFinger(next.tfinger);
                break;
            default:
                window.Take(next.Type);
                if (next.Type == SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED && window.IsPointedAt) input.Move(window.FindPointer());
                break;
        }
    }

    private void TakeButton(in SDL_MouseButtonEvent next)
    {
        MouseButton? button = next.Button switch
        {
            SDLButton.SDL_BUTTON_LEFT => MouseButton.Left,
            SDLButton.SDL_BUTTON_RIGHT => MouseButton.Right,
            SDLButton.SDL_BUTTON_MIDDLE => MouseButton.Middle,
            _ => null,
        };
        if (button is not { } known) return;
        // The pointer moves first, so that the press or release counts where the event happened.
        input.Move(window.FindPixel(next.x, next.y));
        if (next.down) input.Press(known);
        else input.Release(known);
    }

    private void TakeKey(in SDL_KeyboardEvent next)
    {
        // By reference: what is set below stays in the table for the key's repeats and its
        // release.
        ref var pressed = ref _pressed[(int)next.scancode];
        if (next.repeat)
        {
            input.Repeat(pressed);
            return;
        }
        var isLetter = next.key is >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z;
        // With Control a letter goes by what the layout writes, otherwise by its place. On a
        // French keyboard the key at SDL's place Q writes A: with Control it gives Key.A + 0,
        // alone the key numbered like scancode Q.
        pressed = isLetter && (next.mod & SDL_Keymod.SDL_KMOD_CTRL) != 0 ? Key.A + (int)(next.key - SDL_Keycode.SDLK_A) : (Key)next.scancode;
        input.Press(pressed);
    }

    /// <summary>
    /// The height is turned round, to count from the bottom: in a window of 800 by 600 pixels, a
    /// finger at (0.25, 0.25) is at (200, 450).
    /// </summary>
    private void TakeFinger(in SDL_TouchFingerEvent next)
    {
        // Its place is told in parts of the window's size, from the upper left corner.
        var touch = new Touch((int)next.fingerID, new Vector2(next.x, 1 - next.y) * new Vector2(window.PixelSize.Width, window.PixelSize.Height));
        var index = _touches.FindIndex(known => known.Id == touch.Id);
        if (next.type is SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED) _touches.RemoveAll(known => known.Id == touch.Id);
        else if (index < 0) _touches.Add(touch);
        else _touches[index] = touch;
        // The span looks into the list itself, so it holds only until the next finger is added or
        // removed.
        input.SetTouches(CollectionsMarshal.AsSpan(_touches));
    }
}
