namespace Game;

/// <summary>Stretches an effect whose parts move forwards to a length.</summary>
public class EffectMoveDistance : Component
{
    public float Distance;
    public MoveByCurve CoreMove;

    /// <summary>They keep their proportion to the first.</summary>
    public MoveByCurve[] OtherMoves = [];

    protected override void OnEnabled()
    {
        foreach (var move in OtherMoves)
            move.scaleZ *= Distance / CoreMove.scaleZ;
        CoreMove.scaleZ = Distance;
    }
}
