namespace Game;

/// <summary>Scales the forward movement of an effect's parts to a given distance.</summary>
public class EffectMoveDistance : Component
{
    public float Distance;
    public MoveByCurve CoreMove;

    /// <summary>These keep their proportion to the main movement.</summary>
    public MoveByCurve[] OtherMoves = [];

    protected override void OnEnabled()
    {
        foreach (var move in OtherMoves)
            move.scaleZ *= Distance / CoreMove.scaleZ;
        CoreMove.scaleZ = Distance;
    }
}
