namespace Engine;

/// <summary>A component that may refuse the pointer at some points of its object's widget.</summary>
public interface IHitFilter
{
    bool IsHit(Vector2 screenPoint, Camera? camera);
}
