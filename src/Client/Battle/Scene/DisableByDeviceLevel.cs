namespace Game;

/// <summary>Hides an object that asks too much of the player's machine.</summary>
public class DisableByDeviceLevel : Component
{
    public int limit = 60;

    protected override void OnCreated()
    {
        if (DeviceLevel.Score < limit)
            Object.Active = false;
    }
}
