namespace Game;

/// <summary>As much of it as fighters use.</summary>
public class UIFollowTarget : Component
{
    public Place? target;
}
