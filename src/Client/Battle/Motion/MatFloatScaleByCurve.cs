namespace Game;

/// <summary>Lets a value of a material follow a curve.</summary>
public class MatFloatScaleByCurve : Component
{
    /// <summary>Else that of its object.</summary>
    public Renderer? Rend;
    public int MaterialIndex;
    public string PropertyName;

    /// <summary>What the value is multiplied with.</summary>
    public Curve Curve = new();
    public float TotalTime;

    /// <summary>Changes all that wear the material.</summary>
    public bool UseSharedMat;

    Material? mat;
    float oriValue, usedTime;

    protected override void OnEnabled()
    {
        if (!mat)
            mat = Take();
        oriValue = mat.GetFloat(PropertyName);
        Scale(0);
    }

    Material Take()
    {
        if (!Rend)
            Rend = Object.Get<Renderer>()!;
        if (UseSharedMat)
            return Rend.SharedMaterials[MaterialIndex];
        if (MaterialIndex == 0)
            return Rend.Material;
        Material[] own = [.. Rend.SharedMaterials];
        own[MaterialIndex] = new(own[MaterialIndex]);
        Rend.SharedMaterials = own;
        return own[MaterialIndex];
    }

    protected override void OnFrame()
    {
        usedTime += Time.Delta;
        Scale(Maths.Clamp01(usedTime / TotalTime));
    }

    protected override void OnDisabled()
    {
        mat!.Set(PropertyName, oriValue);
        usedTime = 0;
    }

    void Scale(float progress) => mat!.Set(PropertyName, oriValue * Curve.At(progress));
}
