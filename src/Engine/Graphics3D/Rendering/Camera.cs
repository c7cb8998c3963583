namespace Zendria.Engine.Graphics3D;

/// <summary>
/// A view of the world along the object's forward side. The camera that began to run last shows on the screen; one
/// with a <see cref="Target"/> draws into that instead.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView { get; set; } = 40f;

    /// <summary>Moves the picture without turning the camera, in widths and heights of the view.</summary>
    public Vector2 LensShift { get; set; }

    public float Near { get; set; } = 0.3f;

    public float Far { get; set; } = 100f;

    public Color Background { get; set; } = Color.Black;

    /// <summary>For things that are shown large on the screen: their outlines become smoother, at nearly twice the cost.</summary>
    public bool IsFine { get; set; }

    public CameraTexture? Target { get; set; }

    /// <summary>In which of the renderer's pictures its target was painted.</summary>
    internal int LastDrawn { get; set; }

    /// <summary>The camera on the screen, or none.</summary>
    public static Camera? Current => World3D.Of(GameApp.Current).ScreenCamera;

    /// <summary>For a level picture that is to look at this camera, upright.</summary>
    public Quaternion FacingRotation => Transform.Rotation * Angles.About(Vector3.UnitX, -90);

    private Vector2 PixelSize => Target is { } target ? new Vector2(target.Width, target.Height) : App.Graphics.Size;

    // Of the line from the eye to the upper edge of the picture.
    private float Slope => MathF.Tan(FieldOfView * MathF.PI / 360);

    /// <summary>How wide and high a part of the world fills the picture at a distance.</summary>
    public Vector2 ViewAt(float distance) => 2 * distance * Slope * new Vector2(PixelSize.X / PixelSize.Y, 1);

    /// <summary>Where a point is seen, from 0, 0 (lower left) to 1, 1.</summary>
    public Vector2 WorldToViewport(Vector3 point)
    {
        var size = PixelSize;
        var clip = Vector4.Transform(point, ViewProjection(size.X / size.Y));
        var w = MathF.Abs(clip.W) < 1e-6f ? 1e-6f : clip.W;
        return new Vector2(clip.X / w * 0.5f + 0.5f, clip.Y / w * 0.5f + 0.5f);
    }

    /// <summary>Where a point is seen, in pixels from the lower left corner.</summary>
    public Vector2 WorldToScreen(Vector3 point) => WorldToViewport(point) * PixelSize;

    /// <summary>The ray through a point of the view, 0 to 1 from the lower left corner.</summary>
    public Ray ViewportRay(Vector2 point)
    {
        var along = new Vector3((point - LensShift - new Vector2(0.5f)) * ViewAt(1), 1);
        return new Ray(Transform.Position, Vector3.Normalize(Vector3.Transform(along, Transform.Rotation)));
    }

    /// <summary>The ray through a pixel, counted from the lower left corner.</summary>
    public Ray ScreenRay(Vector2 pixel) => ViewportRay(pixel / PixelSize);

    /// <summary>
    /// From the world to the picture. The world is left-handed and so is this projection: +x lies to the right of
    /// +z, and nothing else needs to mirror anything.
    /// </summary>
    internal Matrix4x4 ViewProjection(float aspect)
    {
        var turn = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Transform.Rotation));
        var zoom = 1 / Slope;
        var depth = Far - Near;
        var lens = new Matrix4x4(
            zoom / aspect, 0, 0, 0,
            0, zoom, 0, 0,
            2 * LensShift.X, 2 * LensShift.Y, (Far + Near) / depth, 1,
            0, 0, -2 * Far * Near / depth, 0);
        return Matrix4x4.CreateTranslation(-Transform.Position) * turn * lens;
    }

    protected override void OnRunningChanged(bool running) => World3D.Of(App).Cameras.Set(this, running);
}
