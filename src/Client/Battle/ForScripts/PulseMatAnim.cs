namespace Game;

/// <summary>Animates the brightness of a material along a curve.</summary>
public class PulseMatAnim : Component
{
    public Material mat;
    public Curve _LightPowerCurve = new();

    float t;

    protected override void OnFrame()
    {
        t += Time.Delta;
        mat.Set("_LightPower", _LightPowerCurve.At(t));
    }
}
