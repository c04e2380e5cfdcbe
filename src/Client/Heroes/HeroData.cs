namespace GameClient;

/// <summary>One possible instance of a hero kind. Each ownable kind has fifty; a monster kind has one.</summary>
public class HeroData(int id, BaseHeroData data)
{
    public readonly int ID = id;
    public readonly BaseHeroData Data = data;

    public string NameColored => Data.Name;

    public EthincType Ethnic =>
        (Data.HeroType & 1 << 7) != 0 ? EthincType.Human
        : (Data.HeroType & 1 << 8) != 0 ? EthincType.Monster
        : (Data.HeroType & 1 << 9) != 0 ? EthincType.Immortal
        : EthincType.None;

    public string EthincName => Ethnic switch
    {
        EthincType.Human => "人",
        EthincType.Monster => "妖",
        EthincType.Immortal => "仙",
        _ => "无",
    };

    public bool IsGirl => (Data.HeroType & 1) != 0;
    public bool IsHero => Data.IsHero;

    /// <summary>The player's hero with this id, or null.</summary>
    public HeroInfo? MyInfo => Client.Me.GetMyHero(ID);

    public int NowSoulStone => Data.SoulStone?.NowAmount ?? 0;
}
