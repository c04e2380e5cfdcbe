namespace Engine;

/// <summary>A trail that can be restarted.</summary>
public class RibbonTrail : Trail
{
    public void Clear(bool emitAgain)
    {
        Clear();
        Emits = emitAgain;
    }
}
