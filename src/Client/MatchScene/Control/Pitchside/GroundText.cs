using Zendria.Client.MatchScene.Control.Cameras;

namespace Zendria.Client.MatchScene.Control.Pitchside;

/// <summary>
/// A few words that lie on the ground. They read from the side that its object's forward points away from, and are only there for
/// whoever can read them: seen from the side, cut off or half below a panel they would be litter.
/// </summary>
public sealed class GroundText : Component
{
    private const int Pixels = 128;

    // How straight one has to look at them, and how fast they come and go.
    private const float Straight = 0.9f, Softness = 8;

    /// <summary>On the ground.</summary>
    public static readonly Vector2 Size = new(2.5f, 0.95f);

    private float _opacity;

    private MeshRenderer? _renderer;

    private MeshRenderer Renderer => _renderer ??= Object.AddComponent<MeshRenderer>(static renderer =>
        (renderer.Mesh, renderer.Material) = (MeshShapes.Level(Size.X, Size.Y), new Material(ShaderNames.Flat)));

    public void Write(string text, Color edge)
    {
        var picture = new PaintedTexture((int)(Size.X * Pixels), (int)(Size.Y * Pixels)) { Name = "Ground text" };
        var model = Object.Scene.AddRect("Ground text model");
        model.AddLabel("Text", text.ToUpperInvariant(), Theme.Texts.CardTitle with { Size = 66, Color = Color.White, OutlineColor = edge, Outline = 0.2f });
        Canvas.Paint(model, picture);
        model.Destroy();
        Renderer.Material.MainTexture = picture;
    }

    protected override void OnFrame()
    {
        if (Camera.Current is not { } camera) return;
        _opacity += ((CanBeRead(camera) ? 1 : 0) - _opacity) * App.Clock.Ease(Softness);
        Renderer.Material.Color = Color.White.WithAlpha(_opacity);
    }

    private bool CanBeRead(Camera camera)
    {
        if (Vector3.Dot(Transform.Forward, Vector3.Normalize(camera.Transform.Forward with { Y = 0 })) < Straight) return false;
        var (right, up) = (Transform.Right * Size.X / 2, Transform.Forward * Size.Y / 2);
        return IsFree(right + up) && IsFree(right - up) && IsFree(up - right) && IsFree(-right - up);

        bool IsFree(Vector3 corner) => PlanFrame.Shows(camera, Transform.Position + corner);
    }
}
