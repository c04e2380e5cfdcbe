namespace Game;

/// <summary>Colours the mesh of a round shadow.</summary>
public class CharacterShadow : Component
{
    public Color shadowColor = new(0, 0, 0, .75f);
}
