namespace Game;

public class MoveDontResetPosition : Component
{
    public Vector3 speed = new(0, 0, 10);

    protected override void OnCreated() => throw new NotImplementedException();
}
