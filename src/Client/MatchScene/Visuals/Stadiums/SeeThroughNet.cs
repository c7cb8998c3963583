using Zendria.Client.MatchScene.Control;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>Makes a goal's net faint while the camera looks through it from close behind.</summary>
internal sealed class SeeThroughNet : Component
{
    private const float Near = 8, Faint = 0.22f;

    protected override void OnFrame()
    {
        if (DoZiriVadeded.Instance?.currentCamera.OrNone() is not { } camera) return;
        var way = camera.Transform.Position - Transform.Position;
        // The goal's mouth looks to the middle of the pitch.
        var isBehind = way.Z * Transform.Position.Z > 0 && way.Length() < Near;
        Object.GetComponent<MeshRenderer>()?.Material.Color = Color.White.WithAlpha(isBehind ? Faint : 1);
    }
}
