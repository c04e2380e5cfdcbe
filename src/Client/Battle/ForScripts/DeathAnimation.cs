namespace Game;

/// <summary>Scripts address it. How somebody falls is shown by the <see cref="Director"/>.</summary>
public class DeathAnimation : Component
{
    public float timer, time;
    public Vector3 speed;
    public CharacterControl? Character;
}
