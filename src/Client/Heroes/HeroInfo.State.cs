namespace GameClient;

public partial class HeroInfo
{
    /// <summary>The hero sits in the practice pond of the player's home.</summary>
    public bool isPractic;

    /// <summary>The player owns this hero.</summary>
    public bool IsUnlocked => Data.MyInfo != null;
    public bool IsDefaultHero => Data.ID == Client.Me.DefaultRoleID;

    /// <summary>The hero is away on a dispatch task.</summary>
    public bool IsWorking => Client.ImmortalTask.IsWorkingHero(Data.ID);

    /// <summary>The hero stands in the campaign team.</summary>
    public bool IsInHook => Client.Campaign.Team.IsInTeam(Data.ID);

    /// <summary>The hero stands in the defence team of the arena, the mine or the glory fights.</summary>
    public bool IsInDefence =>
        Client.Arena.DefenceTeam?.IsInTeam(Data.ID) == true
        || Client.Mine.Team?.IsInTeam(Data.ID) == true
        || Client.Glory.Team?.IsInTeam(Data.ID) == true;

    public int NowSoulStone => Data.NowSoulStone;
    public bool CanFuse => !Rank.IsMaxRank;

    /// <summary>The soul stones that stand in for this hero as material of a star-up. Each star gained triples them.</summary>
    public int RankSoulStoneAmount => (int)(FirstRank.UnlockSoulStone * MathF.Pow(3, Rank - Data.Data.InitRank));

    /// <summary>The soul stones that dismantling the hero returns.</summary>
    public int SoulStoneConvert => FirstRank.SoulStoneConvert + Mantras.Values.SelectMany(mantra => mantra.Buffs.Values).Sum(buff => buff.SoulStoneConvert);

    HeroRankData FirstRank => Client.Hero.Ranks[Data.Data.InitRank];

    /// <summary>How much of what the next star needs is at hand, from 0 to 1. A need of 0 counts as met.</summary>
    public float GetFuseProgress
    {
        get
        {
            var needs = Rank.Data;
            var heroes = Client.Hero.GetCanFuseList(this).Count + Client.Hero.GetFuseSoulStoneList(this).Count;
            var stones = Data.Data.GetHeroFuseItem?.NowAmount ?? 0;
            return .5f * Share(heroes, needs.NeedHeroCount)
                + .25f * Share(stones, needs.FuseItemAmount)
                + .25f * Share(Client.Me.Gold.NowValue, needs.UpgradeGold);

            static float Share(long held, int needed) => needed > 0 ? Math.Min(held, needed) / (float)needed : 1;
        }
    }
}
