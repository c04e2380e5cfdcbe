namespace GameClient;

/// <summary>A hero as players own it: a kind of hero and a number.</summary>
public class HeroData
{
    public int ID;
    public BaseHeroData Data;
}
