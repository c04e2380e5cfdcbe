namespace Engine;

public class MeshRenderer : Renderer
{
    public Mesh? Mesh { get; set; }
}
