namespace GameClient;

/// <summary>A lottery that takes gems and gives more back. Each draw is dearer than the last, and the later ones need a VIP level.</summary>
public class LuckyCatActivity : ActivityInfoBase
{
    const string Counter = "LuckyIndex";

    /// <summary>The server's activity, which holds the period and the count of draws.</summary>
    public readonly ActivityInfo ActivityInfo;

    public LuckyCatActivity(ActivityInfo activity)
    {
        InitInfo(activity.ToJson());
        Type = ActivityType.LuckyCat;
        ActivityInfo = activity;
        ExecLua();
    }

    /// <summary>The number of draws made.</summary>
    public int NowIndex
    {
        get => (int)ActivityInfo.StatValue.GetValueOrDefault(Counter);
        set => ActivityInfo.StatValue[Counter] = value;
    }

    static List<LuckyCatItem> Tiers => Client.Mall.LuckyCatList;

    LuckyCatItem? Next => Tiers.ElementAtOrDefault(NowIndex);

    public int NeedGem => Next?.NeedGem ?? 0;
    public int NeedVip => Next?.NeedVip ?? 0;
    public int CanGetGem => Next?.CanGetGem ?? 0;
    public int TotalTimes => Tiers.Count;
    public int VipTotalTimes => Tiers.Count(tier => tier.NeedVip <= Client.Me.VIPLevel);
    public int LeftTimes => VipTotalTimes - NowIndex;
    public bool CanBuy => GetBuyState() == MallBuyState.CanBuy;

    public MallBuyState GetBuyState() =>
        !ActivityInfo.IsBegin ? MallBuyState.OutDate
        : NeedVip > Client.Me.VIPLevel ? MallBuyState.NeedVipLevel
        : LeftTimes < 1 ? MallBuyState.SoldOut
        : Client.Me.Gem.Amount >= NeedGem ? MallBuyState.CanBuy
        : MallBuyState.NoCurrency;

    /// <param name="onDone">Whether it succeeded, the gems won and the player's gems. It still sees the old <see cref="NowIndex"/>.</param>
    public void GetLuckyGem(Action<bool, int, int>? onDone)
    {
        if (!CanBuy)
        {
            onDone?.Invoke(false, -1, -1);
            return;
        }
        Client.DataPack.AddPack(new()
        {
            M = "Mall",
            A = "GetLuckyGem",
            P = [ActivityInfo.ID],
            NotShowWating = true,
            MustArrive = true,
            CallBack = OnReply,
            OnDone = success =>
            {
                if (!success)
                    onDone?.Invoke(false, 0, 0);
            },
        });

        void OnReply(PackItem pack)
        {
            // The request layer keeps quiet about a request that shows no waiting indicator.
            if (!pack.Success)
            {
                Client.DataPack.ShowError(pack);
                return;
            }
            var won = pack.Msg![0].AsInt();
            var gems = pack.Msg[1].AsInt();
            Client.Me.Gem.SetAmount(gems, null);
            onDone?.Invoke(true, won, gems);
            NowIndex = pack.Msg[2].AsInt();
        }
    }

    public void GetLuckyCatRank(Action<bool, List<IPlayerLeader>?>? onDone)
    {
        List<IPlayerLeader>? rows = null;
        Client.DataPack.Request("Mall", "GetLuckyGemRank", [ActivityInfo.ID],
            reply => rows = LeaderRows.Read(reply[0], () => new MallRankInfo(MallType.LuckyCat)), success => onDone?.Invoke(success, rows));
    }
}
