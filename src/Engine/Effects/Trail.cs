namespace Engine;

/// <summary>A band that the object leaves behind.</summary>
public class Trail : Renderer
{
    public float Seconds { get; set; } = .5f;
    public float StartWidth { get; set; } = 1;
    public float EndWidth { get; set; }
    public Gradient? Colors { get; set; }
    public bool Emits { get; set; } = true;
    public void Clear() => throw new NotImplementedException();
}
