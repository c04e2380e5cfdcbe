/*
 * Pairs an origin with a direction of any length; At measures in multiples of that length.
 */
namespace Engine;

public record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public readonly Vector3 At(float distance) => Origin + Direction * distance;
}
