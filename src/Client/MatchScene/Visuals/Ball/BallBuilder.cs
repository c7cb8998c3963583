using Zendria.Client.Figures;

namespace Zendria.Client.MatchScene.Visuals.Ball;

/// <summary>Builds the ball with its shadow and its trail.</summary>
public static class BallBuilder
{
    public const float Radius = 0.12f;

    /// <summary>Adds the ball below an object that moves over the ground; height and spin are the ball's own.</summary>
    public static SceneObject Build(SceneObject parent)
    {
        var ball = parent.AddChild("Ball");
        ball.Transform.LocalPosition = new Vector3(0, Radius, 0);
        ball.AddComponent<MeshRenderer>(renderer =>
        {
            renderer.Mesh = ModelShelf.GetPart("Models/ball", "Ball");
            renderer.Material = new Material(ShaderNames.Painted);
            renderer.Material.SetFloat("_Gloss", 0.25f);
        });
        ball.AddComponent<ShadowCaster>(shadow =>
            (shadow.Capsules, shadow.ContactRadius) = ([new ShadowCapsule(Vector3.Zero, Vector3.Zero, Radius)], Radius * 2));
        ball.AddComponent<TrailRenderer>(trail =>
        {
            trail.Width = Radius * 1.6f;
            trail.Material.Color = Color.White.WithAlpha(0.55f);
        });
        return ball;
    }
}
