namespace GameUI;

/// <summary>Scrolls a texture through its image in a loop.</summary>
public class UIEffect_RawImage_UVMove : Component
{
    public RawImage? texture;

    /// <summary>Loops per second.</summary>
    public float speed = 1;

    /// <summary>The part of the texture that shows at the beginning and at the end of a round: x, y, width, height.</summary>
    public Vector4 from = new(1, 1, 1, 1), to = new(-1, -1, 1, 1);

    float _time;

    protected override void OnFrame()
    {
        if (!texture)
            return;
        _time = Maths.Repeat(_time + Time.RealDelta * speed, 1);
        texture.Part = new(Maths.Blend(from.X, to.X, _time), Maths.Blend(from.Y, to.Y, _time), Maths.Blend(from.Z, to.Z, _time), Maths.Blend(from.W, to.W, _time));
    }
}
