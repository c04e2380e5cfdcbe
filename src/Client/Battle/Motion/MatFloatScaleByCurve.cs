namespace Game;

/// <summary>Animates a material property along a curve.</summary>
public class MatFloatScaleByCurve : Component
{
    /// <summary>Null uses the object's own renderer.</summary>
    public Renderer? Rend;
    public int MaterialIndex;
    public string PropertyName;

    /// <summary>The curve multiplies the property's value.</summary>
    public Curve Curve = new();
    public float TotalTime;

    /// <summary>Whether to change the shared material, which affects every renderer that uses it.</summary>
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
