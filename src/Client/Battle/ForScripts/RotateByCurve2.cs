namespace Game;

/// <summary>Turns for a while, to angles that follow curves.</summary>
public class RotateByCurve2 : RotateByCurve
{
    protected override void Turn(float progress)
    {
        Place.LocalRotation = originQua;
        Place.Turn(At(Maths.Clamp01(progress)));
    }
}
