namespace GameClient;

/// <summary>One chapter of one hero's biography.</summary>
public class HistoryInfo(HeroInfo info, bool equiped, int index) : NotifySource
{
    public readonly HistoryData Data = info.Data.Data.Historys[index];
    public readonly int Index = index;

    public HeroInfo Hero => info;

    /// <summary>The chapter is unlocked.</summary>
    public bool Equiped { get; internal set; } = equiped;

    public bool HasFragments => Data.Amount.Data.NowAmount >= Data.Amount.Amount;

    public void ActiveHistory(Action<bool>? onDone)
    {
        if (Equiped)
        {
            GameUI.TextTip.Show("此残卷已激活无需再次激活");
            return;
        }
        Client.DataPack.Request("Hero", "ActiveHistory", [Hero.Data.ID, Index], reply =>
        {
            Client.Bag.ApplyItemAmount(reply[0].GetArray(), null);
            SetEquiped(true);
        }, onDone);
    }

    public void SetEquiped(bool value)
    {
        if (value == Equiped)
            return;
        Equiped = value;
        Hero.CalcProperty();
        CheckNotify();
        Client.EventMgr.SendEvent(EventEnum.Hero_UnLockHistory, Hero.Data.ID, Index);
    }

    protected override void Watch(NotifyMark mark)
    {
        mark.SetParentNotify(Hero.SkillNotifyMark);
        mark.SetParentNotify(Hero.HistoryNotify);
        Data.Amount.Data.OnAmountChange += CheckNotify;
        Client.Hero.GetSkillFunc!.Checker.OnTaskComplete += CheckNotify;
        Client.EventMgr.AddListener(EventEnum.System_ClientInited, OnClientInited);
    }

    protected override void Unwatch()
    {
        Data.Amount.Data.OnAmountChange -= CheckNotify;
        Client.Hero.GetSkillFunc!.Checker.OnTaskComplete -= CheckNotify;
        Client.EventMgr.RemoveListener(EventEnum.System_ClientInited, OnClientInited);
    }

    public override void CheckNotify()
    {
        if (Client.IsInited)
            NotifyMark?.ChangeNotify(Client.Hero.GetSkillFunc is { Unlocked: true } && !Equiped && HasFragments);
    }

    public void OnClientInited(EventEnum eventType, object[] args) => CheckNotify();
}
