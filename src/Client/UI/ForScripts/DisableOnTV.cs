namespace GameUI;

/// <summary>Shows some objects only on phones, others only on television.</summary>
public class DisableOnTV : Component
{
    public DisableObject[] objects = [];

    protected override void OnCreated()
    {
        foreach (var entry in objects)
            entry.gameObject.Active = App.Television != entry.isDisable;
    }
}
