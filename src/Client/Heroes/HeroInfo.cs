namespace GameClient;

/// <summary>A hero of a player.</summary>
public class HeroInfo
{
    public HeroData Data;

    /// <summary>How strong the hero is, in one number.</summary>
    public int BattlePoint;
}
