namespace GameClient;

/// <summary>A record of the <see cref="Demo"/>.</summary>
public sealed class Player
{
    public string name = "";
    public SceneObject? obj;
    public float life, damage;
    public int level;
}
