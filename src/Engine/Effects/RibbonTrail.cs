namespace Engine;

/// <summary>A trail that can begin anew.</summary>
public class RibbonTrail : Trail
{
    public void Clear(bool emitAgain)
    {
        Clear();
        Emits = emitAgain;
    }
}
