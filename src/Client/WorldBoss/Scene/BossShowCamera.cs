namespace Game;

/// <summary>Holds the camera of the lobby's scene.</summary>
public class BossShowCamera : Singleton<BossShowCamera>
{
    public Camera camera;
}
