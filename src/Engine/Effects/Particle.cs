namespace Engine;

/// <summary>A particle in the space of its system. Colour and size are the initial values.</summary>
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
