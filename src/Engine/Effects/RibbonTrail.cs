namespace Engine;

/// <summary>A trail whose first point stays on the object.</summary>
public class RibbonTrail : Trail
{
    public void Clear(bool emitAgain) => throw new NotImplementedException();
}
