namespace Engine;

public struct Particle
{
    public Vector3 Position;
    public Vector3 Speed;
    public Color32 Color;
    public float Size;
    public float Turn;
    public float Age;
    public float Life;
}
