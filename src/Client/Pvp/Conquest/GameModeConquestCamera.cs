namespace Game;

/// <summary>The camera of conquest, glory and maze fights. It takes over from the follow camera on its object.</summary>
public class GameModeConquestCamera : PvpCamera<GameModeConquestCamera>
{
    public GameModeConquestCamera()
    {
        OffsetPos = new(20, 25, 0);
        CameraAngle = new(45, -90, 0);
    }

    protected override void OnStarted()
    {
        if (Object.Get<QarnCamera>() is { } follower)
            follower.Active = false;
        Object.Get<Camera>()!.Active = true;
    }
}
