namespace GameClient;

/// <summary>Marks a camera for inspecting overdraw.</summary>
public sealed class ShowOverDrawHolder : Component
{
    public Component? showOverDrawCom;
}
