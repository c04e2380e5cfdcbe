namespace Game;

/// <summary>Marks how high the ground lies.</summary>
public class LandLine : Component
{
    public static Place? ins { get; private set; }

    protected override void OnCreated() => ins = Place;
}
