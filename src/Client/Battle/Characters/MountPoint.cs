namespace Game;

/// <summary>A named point of a fighter's model to which effects and skills are attached.</summary>
public class MountPoint
{
    public MountPointType type;
    public Place point;
}
