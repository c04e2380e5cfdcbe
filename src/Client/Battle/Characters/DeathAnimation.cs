namespace Game;

/// <summary>Throws a fighter back a little when it dies.</summary>
public class DeathAnimation : Component
{
    public float timer, time;
    public Vector3 speed;
    public CharacterControl? Character;
}
