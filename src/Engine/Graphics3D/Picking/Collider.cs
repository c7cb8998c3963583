namespace Zendria.Engine.Graphics3D;

/// <summary>A shape that rays can hit. It follows its object, and an inactive object can't be hit.</summary>
public abstract class Collider : Component
{
    internal float? Hit(in Ray ray)
    {
        if (!Matrix4x4.Invert(Transform.Matrix, out var toLocal)) return null;
        var origin = Vector3.Transform(ray.Origin, toLocal);
        var direction = Vector3.TransformNormal(ray.Direction, toLocal);
        // Distances along the direction stay the world's own because it isn't normalised here.
        return HitLocal(origin, direction);
    }

    private protected abstract float? HitLocal(Vector3 origin, Vector3 direction);

    protected override void OnRunningChanged(bool running) => World3D.Of(App).Colliders.Set(this, running);
}
