namespace GameClient;

/// <summary>A kind of hero.</summary>
public class BaseHeroData
{
    public int ID;
}
