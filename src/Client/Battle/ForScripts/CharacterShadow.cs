/*
 * Replaces the mesh's colours with one shadowColor per point, once on creation, so a later change
 * of the field does not show.
 */
namespace Game;

/// <summary>Colours the mesh of a round shadow.</summary>
public class CharacterShadow : Component
{
    public Color shadowColor = new(0, 0, 0, .75f);

    protected override void OnCreated()
    {
        var mesh = Object.Get<MeshRenderer>()!.Mesh!;
        mesh.Colors.Clear();
        foreach (var _ in mesh.Points)
            mesh.Colors.Add(shadowColor);
        mesh.Changed();
    }
}
