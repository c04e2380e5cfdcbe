namespace Game;

/// <summary>A named place of a fighter's model, where effects and skills hang.</summary>
public class MountPoint
{
    public MountPointType type;
    public Place point;
}
