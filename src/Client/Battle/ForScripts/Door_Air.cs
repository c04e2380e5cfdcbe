/*
 * Fades the material's alpha towards a target, which Open sets to zero and Close to the alpha
 * recorded at creation.
 */
namespace Game;

/// <summary>A door of mist, which fades.</summary>
public class Door_Air : Door
{
    float originAlpha, targetAlpha;
    Material _material;
    bool Immediately;

    protected override void OnCreated()
    {
        _material = Object.Get<Renderer>()!.Material;
        originAlpha = targetAlpha = _material.Color.A;
    }

    public override void Open(bool immediately)
    {
        base.Open(immediately);
        targetAlpha = 0;
        Immediately = immediately;
    }

    public override void Close()
    {
        base.Close();
        targetAlpha = originAlpha;
    }

    protected override void OnFrame()
    {
        var color = _material.Color;
        // A fade covers a tenth of the remaining gap each frame: from 1 towards 0 it gives .9,
        // then .81.
        color.A = Immediately ? targetAlpha : Maths.Blend(color.A, targetAlpha, .1f);
        _material.Color = color;
    }
}
