namespace Game;

/// <summary>Marks the hero that the player controls.</summary>
public class ControlledHero : Singleton<ControlledHero>
{
    public void SetTarget(Place target) => throw new NotImplementedException();
}
