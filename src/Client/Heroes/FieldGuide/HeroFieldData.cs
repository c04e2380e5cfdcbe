namespace GameClient;

/// <summary>An entry in the hero guide, which can be summoned with enough soul stones.</summary>
public class HeroFieldData : NotifySource
{
    /// <summary>The id of the hero kind, which is also the id of its reward item.</summary>
    public readonly int ID;
    public readonly string Name;
    public readonly int SoulStoneID, SoulStoneCost;
    public readonly SoulStone? SoulStone;

    public HeroFieldData(SqliteDataReader reader)
    {
        ID = reader.GetValue<int>("ID");
        Name = reader.GetValue<string>("Name");
        SoulStoneID = reader.GetValue<int>("SoulStoneID");
        SoulStoneCost = reader.GetValue<int>("SoulStoneCost");
        SoulStone = Client.Item[SoulStoneID] as SoulStone;
    }

    public bool IsUnlocked => Client.Me.HasHeroInClass(ID);

    public bool CanCall => SoulStone?.NowAmount >= SoulStoneCost;

    protected override bool IsLit => CanCall;
    protected override NotifyMark?[] ParentMarks => [Client.Hero.HeroFieldNotifyMark];

    /// <summary>Summons the hero.</summary>
    /// <param name="OnDone">Receives whether it succeeded and the rewards to show.</param>
    public void Call(Action<bool, List<RewardItemInfo>?> OnDone)
    {
        List<RewardItemInfo>? rewards = null;
        Client.DataPack.Request("Hero", "UnlockHero", [ID], reply =>
        {
            rewards = [new(ID, 1)];
            var hero = new HeroInfo(reply[0].AsObject());
            Client.Me.AddHero(hero);
            SoulStone?.SetAmount(reply[1].AsInt(), null);
            Client.EventMgr.SendEvent(EventEnum.Task_UnLockHero, hero.Data.Data.ID);
        }, success => OnDone(success, rewards));
    }
}
