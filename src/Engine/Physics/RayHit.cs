/*
 * Describes one hit; Object and Body need a collider, which the default value lacks.
 */
namespace Engine;

public readonly record struct RayHit(Vector3 Point, Vector3 Normal, float Distance, Collider Collider)
{
    public SceneObject Object => Collider.Object;
    public Body? Body => Collider.Body;
}
