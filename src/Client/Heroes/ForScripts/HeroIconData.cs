namespace GameUI;

/// <summary>An entry of a hero strip, for scripts.</summary>
public class HeroIconData
{
    public int HeroNum;
    public bool isOwned;
}
