namespace GameUI;

/// <summary>The directions that are animated. The other one happens at once.</summary>
public enum UIAnimationMode
{
    None,
    Open,
    Close,
    Both,
}
