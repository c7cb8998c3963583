namespace Zendria.Client.MatchScene.Control.Pitchside;

/// <summary>A few words that lie on the ground. They read from the side that its object's forward points away from.</summary>
public sealed class GroundText : Component
{
    private const int Pixels = 128;
    private static readonly Vector2 s_size = new(1.75f, 0.8f);

    private MeshRenderer? _renderer;

    private MeshRenderer Renderer => _renderer ??= Object.AddComponent<MeshRenderer>(static renderer =>
        (renderer.Mesh, renderer.Material) = (MeshShapes.Level(s_size.X, s_size.Y), new Material(ShaderNames.Flat)));

    public void Write(string text, Color color)
    {
        var picture = new PaintedTexture((int)(s_size.X * Pixels), (int)(s_size.Y * Pixels)) { Name = "Ground text" };
        var model = Object.Scene.AddRect("Ground text model");
        model.AddLabel("Text", text.ToUpperInvariant(), Theme.Texts.CardTitle with { Size = 66, Color = Color.White });
        Canvas.Paint(model, picture);
        model.Destroy();
        (Renderer.Material.MainTexture, Renderer.Material.Color) = (picture, color);
    }
}
