namespace Game;

/// <summary>The camera of arena and mine fights.</summary>
public class GameModeArenaCamera : PvpCamera<GameModeArenaCamera>
{
    public GameModeArenaCamera()
    {
        OffsetPos = new(15, 33, -14);
        CameraAngle = new(50, -36, 0);
    }
}
