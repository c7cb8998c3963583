using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>Lets a goal's net catch the ball: it bulges where the ball hits it, and swings out.</summary>
internal sealed class NetRipple : Component
{
    private const float Depth = 0.42f, Reach = 0.75f, Damping = 2.6f, Swings = 11;

    // Behind the goal line.
    private const float Inside = 0.15f;

    private Vector3[] _still = [];
    private Vector3 _hit;
    private float _age = 10;
    private bool _isIn;

    protected override void OnFirstFrame()
    {
        if (Object.GetComponent<MeshRenderer>() is not { Mesh: { } shared } net) return;
        // Both goals have the same one.
        (_still, net.Mesh) = (shared.Vertices, shared.Copy());
    }

    protected override void OnAfterFrame()
    {
        if (_still.Length == 0 || MatchDirector.Instance is not { ball.ballObject: { } ball } scene) return;
        var place = Transform.ToLocal(ball.Transform.Position);
        // The mouth lies at the origin, the net behind it.
        var isIn = place.Z is < -Inside and > -2 && MathF.Abs(place.X) < 1.6f;
        if (isIn && !_isIn)
        {
            (_hit, _age) = (place, 0);
            if (DataWrangler.GetSound("Sounds/net") is { } sound) scene.gameAudioSource.PlayOnce(sound);
        }
        _isIn = isIn;
        if (_age > 3) return;
        _age += App.Clock.Delta * scene.Timescale;
        if (Object.GetComponent<MeshRenderer>()?.Mesh is { } mesh) mesh.SetVertices(Bulge(MathF.Exp(-Damping * _age) * MathF.Sin(Swings * _age)));
    }

    private Vector3[] Bulge(float force) => Array.ConvertAll(_still, vertex =>
    {
        var away = (vertex - _hit) with { Z = 0 };
        // Posts and bars hold it.
        var held = Math.Clamp(-vertex.Z * 4, 0, 1);
        return vertex + new Vector3(0, 0.25f, -1) * (Depth * force * held * MathF.Exp(-away.LengthSquared() / (Reach * Reach)));
    });
}
