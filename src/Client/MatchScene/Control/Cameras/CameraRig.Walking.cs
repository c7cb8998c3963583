/*
 * Turns held keys and a pointer near the screen's edge into one step over the ground per frame.
 * ReadMovement sums the sources into a vector, X to the right and Y forward, and Walk lays it
 * along the rig's present axes.
 */
using Zendria.Engine.Input;

namespace Zendria.Client.MatchScene.Control.Cameras;

// By keys, and by the pointer at the edge of the screen.
public sealed partial class CameraRig
{
    public float cameraMoveSpeed { get; set; } = 0.1f;

    public float cameraEdgeScrollSpeed { get; set; } = 0.1f;

    public float cameraSpecialEdgeScrollSpeed { get; set; } = 0.05f;

    /// <summary>In pixels.</summary>
    public int edgeScrollWidth { get; set; } = 3;

    public int specialEdgeScrollWidth { get; set; } = 150;

    /// <summary>While something is dragged over the pitch.</summary>
    public bool specialEdgeScroll { get; set; }

    private Vector2 ReadMovement(bool keysFree)
    {
        if (!controlsEnabled) return Vector2.Zero;
        var movement = keysFree ? KeyDirection() * cameraMoveSpeed : Vector2.Zero;
        if (!App.Platform.IsPhone && App.Graphics.IsFullScreen && GamePrefs.edgeScroll)
            movement += EdgeDirection(edgeScrollWidth) * cameraEdgeScrollSpeed;
        // Comes on top of the usual edge scroll: at the right edge in full screen both give 0.1 +
        // 0.05 = 0.15 a frame.
        if (specialEdgeScroll && App.Input.IsHeld(MouseButton.Left))
            movement += EdgeDirection(specialEdgeScrollWidth) * cameraSpecialEdgeScrollSpeed;
        // Reading has this effect, too: a step by hand interrupts the animation, while opposite
        // keys that cancel out do not.
        if (movement != Vector2.Zero) interruptAnim();
        return movement;
    }

    private void Walk(Vector2 movement)
    {
        if (movement != Vector2.Zero)
            Transform.Position += Flat(Transform.Right) * movement.X + Flat(Transform.Forward) * movement.Y;
    }

    /// <summary>
    /// PlaceCamera tilts the rig, so without this a step forward would also change its height.
    /// </summary>
    private static Vector3 Flat(Vector3 direction) => Vector3.Normalize(direction with { Y = 0 });

    private Vector2 KeyDirection() => new(
        Sign(IsAnyHeld(Key.D, Key.Right), IsAnyHeld(Key.A, Key.Left)),
        Sign(IsAnyHeld(Key.W, Key.Up), IsAnyHeld(Key.S, Key.Down)));

    private Vector2 EdgeDirection(int width)
    {
        var (pointer, screen) = (App.Input.PointerPosition, App.Graphics.Size);
        // With a width of 3 on 1920 pixels, X from 1917 on gives 1 and X below 3 gives -1.
        return new Vector2(
            Sign(pointer.X >= screen.X - width, pointer.X < width), Sign(pointer.Y >= screen.Y - width, pointer.Y < width));
    }

    private static int Sign(bool forward, bool back) => (forward ? 1 : 0) - (back ? 1 : 0);
}
