namespace GameUI;

/// <summary>A building that can be tapped. Its object needs a collider.</summary>
public sealed class BackGroundRayCast : Component
{
    public Event OnRayCast { get; } = new();
    public AudioButton? audioButton;

    /// <summary>Opens the building's function, as a tap does.</summary>
    public void Enter()
    {
        OnRayCast.Raise();
        if (audioButton)
            audioButton.PlayOnClick();
    }
}
