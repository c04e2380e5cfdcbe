namespace GameClient;

/// <summary>A hero in the guide, who comes when enough soul stones call.</summary>
public class HeroFieldData
{
    /// <summary>A kind of hero, and the item that stands for it as a reward.</summary>
    public readonly int ID;
    public readonly string Name;
    public readonly int SoulStoneID, SoulStoneCost;
    public readonly SoulStone? SoulStone;

    /// <summary>None while it is not followed.</summary>
    public NotifyMark? NotifyMark { get; private set; }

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

    /// <summary>A red dot tells that there are enough soul stones.</summary>
    public bool NotifyEnabled
    {
        get => NotifyMark != null;
        set
        {
            if (value == NotifyEnabled)
                return;
            if (value)
            {
                NotifyMark = new();
                NotifyMark.SetParentNotify(Client.Hero.HeroFieldNotifyMark);
                SoulStone!.OnAmountChange += CheckNotify;
                CheckNotify();
                return;
            }
            SoulStone!.OnAmountChange -= CheckNotify;
            NotifyMark!.Reset();
            NotifyMark = null;
        }
    }

    public void CheckNotify() => NotifyMark?.ChangeNotify(CanCall);

    /// <summary>Calls the hero.</summary>
    /// <param name="OnDone">Whether it came, and what to show.</param>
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
