namespace GameUI;

/// <summary>Turns to a camera when it is shown, and again each time its last child has gone. It stays upright.</summary>
public class LookAtCamera : Component
{
    public Place bkCamera;
    int iChilCount;

    protected override void OnEnabled() => Look();

    protected override void OnFrame()
    {
        if (Place.ChildCount == 0 && iChilCount != 0)
            Look();
        iChilCount = Place.ChildCount;
    }

    void Look() => Place.LookAt(bkCamera.Position with { Y = Place.Position.Y });
}
