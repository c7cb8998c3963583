/*
 * Ties the collider that a ray met to the place in the world.
 */
namespace Zendria.Engine.Graphics3D;

public readonly record struct RayHit(Collider Collider, float Distance, Vector3 Point)
{
    public SceneObject Object => Collider.Object;
}
