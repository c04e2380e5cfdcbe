namespace GameClient;

/// <summary>One chapter of one hero's biography.</summary>
public class HistoryInfo(HeroInfo info, bool equiped, int index)
{
    public readonly HistoryData Data = info.Data.Data.Historys[index];
    public readonly int Index = index;

    public HeroInfo Hero => info;

    /// <summary>The chapter is unlocked.</summary>
    public bool Equiped { get; internal set; } = equiped;

    /// <summary>Null while the red dot is not tracked.</summary>
    public NotifyMark? NotifyMark { get; private set; }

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

    public bool NotifyEnabled
    {
        get => NotifyMark != null;
        set
        {
            if (value == NotifyEnabled)
                return;
            var fragment = Data.Amount.Data;
            var unlock = Client.Hero.GetSkillFunc!.Checker;
            if (value)
            {
                NotifyMark = new();
                NotifyMark.SetParentNotify(Hero.SkillNotifyMark);
                NotifyMark.SetParentNotify(Hero.HistoryNotify);
                CheckNotify();
                fragment.OnAmountChange += CheckNotify;
                unlock.OnTaskComplete += CheckNotify;
                Client.EventMgr.AddListener(EventEnum.System_ClientInited, OnClientInited);
            }
            else
            {
                fragment.OnAmountChange -= CheckNotify;
                unlock.OnTaskComplete -= CheckNotify;
                Client.EventMgr.RemoveListener(EventEnum.System_ClientInited, OnClientInited);
                NotifyMark!.Reset();
                NotifyMark = null;
            }
        }
    }

    public void CheckNotify()
    {
        if (Client.IsInited)
            NotifyMark?.ChangeNotify(Client.Hero.GetSkillFunc is { Unlocked: true } && !Equiped && HasFragments);
    }

    public void OnClientInited(EventEnum eventType, object[] args) => CheckNotify();
}
