namespace Game;

/// <summary>Shows where something flies in each frame, also between two steps of the fight.</summary>
class ShownFlight : Component
{
    public MoveSlerpTarget Flight = null!;

    protected override void OnFrame() => Flight.Show();
}
