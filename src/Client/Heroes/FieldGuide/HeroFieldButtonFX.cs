namespace GameUI;

/// <summary>Cycles the colour of its object's widget through a gradient.</summary>
public class HeroFieldButtonFX : Component
{
    public Gradient Gradient = new();

    /// <summary>Passes a second.</summary>
    public float Speed = 1;

    Widget graphic = null!;
    float t;

    protected override void OnCreated() => graphic = Object.Get<Widget>()!;

    protected override void OnFrame()
    {
        t = (t + Time.RealDelta * Speed) % 1;
        graphic.Color = Gradient.At(t);
    }
}
