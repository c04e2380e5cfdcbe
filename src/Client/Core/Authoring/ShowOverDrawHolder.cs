namespace GameClient;

/// <summary>Marks a camera for looking at what is drawn over and over.</summary>
public sealed class ShowOverDrawHolder : Component
{
    public Component? showOverDrawCom;
}
