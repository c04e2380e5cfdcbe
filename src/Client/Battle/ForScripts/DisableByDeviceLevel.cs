namespace Game;

/// <summary>Hides its object on machines that are too slow for it.</summary>
public class DisableByDeviceLevel : Component
{
    public int limit = 60;

    protected override void OnCreated()
    {
        if (DeviceLevel.Score < limit)
            Object.Active = false;
    }
}
