namespace Game;

public class MoveByCurve : Component
{
    public Curve? offsetX, offsetY, offsetZ;
    public float scaleX = 1, scaleY = 1, scaleZ = 1;
    public bool loop;
    public float time;
    public Space space = Space.Self;
    public Place? InheritRotFrom;
    public bool resetWhenDisable = true;

    protected override void OnCreated() => throw new NotImplementedException();
    public void SetTargetPosition(Vector3 targetPos) => throw new NotImplementedException();
}
