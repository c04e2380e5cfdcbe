namespace Game;

/// <summary>What is seen of a fighter while his own object is still off.</summary>
public class Likeness : Component
{
    public Place Body = null!;

    protected override void OnLateFrame()
    {
        Place.Position = Body.Position;
        Place.Rotation = Body.Rotation;
    }
}
