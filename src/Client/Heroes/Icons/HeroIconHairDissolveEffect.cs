/*
 * Adds up frame time and writes the curve's value at that time to the material from setMat;
 * looping the curve keeps the pulse going past its end.
 */
namespace GameUI;

/// <summary>Lets a portrait's brightness swell and fade.</summary>
public class HeroIconHairDissolveEffect : Component
{
    public Curve brightNess = new();

    Material? mat;
    float timer;

    public void setMat(Material? mat) => this.mat = mat;

    protected override void OnCreated() => brightNess.After = CurveWrap.Loop;

    protected override void OnFrame()
    {
        timer += Time.Delta;
        if (mat)
            mat.Set("_Ins", brightNess.At(timer));
    }
}
