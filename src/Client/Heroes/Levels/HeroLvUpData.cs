namespace GameUI;

/// <summary>An entry of the <see cref="HeroLvUpDialog"/>.</summary>
public class HeroLvUpData(HeroInfo info)
{
    public readonly HeroInfo info = info;
}
