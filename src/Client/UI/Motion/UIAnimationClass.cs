namespace GameUI;

/// <summary>What moves while something opens or closes.</summary>
public enum UIAnimationClass
{
    None,
    Scale,
    Alpha,
    Both,
}
