namespace GameUI;

/// <summary>One layer of the city, moved sideways by <see cref="BackGroundMovement"/>.</summary>
public sealed class ParallaxLayer : Component
{
    public ParallaxLayerDef? Def { get; internal set; }

    public void SetPosition(float leftBound, float rightBound, float position, float speed) =>
        Place.LocalPosition = Place.LocalPosition with { X = -Maths.Blend(leftBound, rightBound, position) * speed };
}
