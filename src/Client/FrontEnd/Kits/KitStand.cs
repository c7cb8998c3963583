/*
 * Turns a figure by drags, lets it run on after release and brings it back to face the viewer.
 * Hold, Turn, Release and FaceViewer only set the state; OnFrame works out the angle from it and
 * writes it to Place. The sway is added just to what is written, so it never builds up in _angle.
 */
using SkiaSharp;

namespace Zendria.Client.FrontEnd.Kits;

/// <summary>A round stand for a figure, which turns as the user drags and sways a little on its own.</summary>
public sealed class KitStand : Component
{
    private const float SwayAngle = 14, SwaySpeed = 0.9f;

    /// <summary>
    /// Painted once, when the first stand is added, and shared by the later ones.
    /// </summary>
    private static readonly Lazy<Texture> s_picture = new(static () =>
    {
        var picture = new PaintedTexture(512, 512) { Name = "Stand", IsForScene = true };
        picture.Paint(static canvas => Paint(canvas, 256));
        return picture;
    });

    private float _angle;
    private float _speed;
    private bool _held;
    /// <summary>
    /// Stays set until the next Hold, so the angle keeps shrinking towards 0.
    /// </summary>
    private bool _returns;

    /// <summary>Where the figure stands.</summary>
    public SceneObject Place => field ??= Object.AddChild("Place");

    public static KitStand Add(SceneObject stage, string name, float x)
    {
        var stand = stage.AddChild(name);
        stand.Transform.LocalPosition = new Vector3(x, 0, 0);
        stand.AddChild("Disc").AddComponent<MeshRenderer>(static renderer =>
            (renderer.Mesh, renderer.Material) = (MeshShapes.Level(1, 1), new Material(ShaderNames.Flat) { MainTexture = s_picture.Value }));
        return stand.AddComponent<KitStand>();
    }

    /// <summary>
    /// Ends the run-on and the return, which would otherwise pull against the drag.
    /// </summary>
    public void Hold() => (_held, _returns, _speed) = (true, false, 0);

    public void Turn(float degrees)
    {
        _angle += degrees;
        // The last step of the drag becomes the speed after release.
        _speed = degrees;
    }

    public void Release() => _held = false;

    /// <summary>Turns the figure's face to the viewer, the short way.</summary>
    public void FaceViewer()
    {
        // Brings the angle between -180 and 180: 350 becomes -10, so the figure turns 10 degrees
        // and not 350.
        _angle = MathF.IEEERemainder(_angle, 360);
        (_returns, _speed) = (true, 0);
    }

    protected override void OnFrame()
    {
        // While held, Turn alone moves the figure; adding the speed too would count each step
        // twice. A last step of 10 runs on by 10, 9.4, 8.8 and so on, about 167 degrees in all.
        if (!_held)
        {
            _angle += _speed;
            _speed *= 0.94f;
        }
        if (_returns) _angle *= 0.88f;
        var sway = SwayAngle * MathF.Sin(App.Clock.Time * SwaySpeed);
        Place.Transform.LocalAngles = new Vector3(0, _angle + sway, 0);
    }

    private static void Paint(SKCanvas canvas, float middle)
    {
        using var top = Brush.Fill(new SKColor(0x66FFFFFF));
        canvas.DrawCircle(middle, middle, middle * 0.92f, top);
        using var rim = Brush.Stroke(SKColors.White, middle * 0.07f);
        canvas.DrawCircle(middle, middle, middle * 0.92f, rim);
        using var shade = Brush.Fill(new SKColor(0x90123A78), middle * 0.11f);
        canvas.DrawOval(middle, middle, middle * 0.5f, middle * 0.36f, shade);
    }
}
