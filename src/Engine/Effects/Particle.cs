namespace Engine;

/// <summary>One particle, in the space of its system. Its colour and size are those it began with.</summary>
public struct Particle
{
    public Vector3 Position;
    public Vector3 Speed;
    public Color32 Color;
    public float Size;
    public float Turn;
    public float TurnSpeed;
    public float Age;
    public float Life;
}
