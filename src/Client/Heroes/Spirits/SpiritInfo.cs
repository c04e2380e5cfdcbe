namespace GameClient;

/// <summary>One spirit stone slot of one hero. All slots must be filled before the hero's rating can rise.</summary>
public class SpiritInfo(HeroInfo hero, SpiritSlot slot, int index) : NotifySource
{
    public readonly HeroInfo Hero = hero;
    public readonly int Index = index;

    public SpiritSlot Slot { get; private set; } = slot;

    /// <summary>At the highest rating every slot counts as filled.</summary>
    public bool Equiped { get; private set; } = hero.Rating.IsMaxRating;

    public event Action? OnEquipChange;

    public bool CanEquip => GetEquipState() == SpiritEquipState.CanEquip;

    public SpiritEquipState GetEquipState() =>
        Equiped ? SpiritEquipState.Equiped
        : Slot.Data.NowAmount < Slot.Amount ? SpiritEquipState.NotHave
        : Hero.Level < Slot.HeroLevel ? SpiritEquipState.RequireLevel
        : SpiritEquipState.CanEquip;

    /// <summary>Takes the slot of a new rating, which starts empty unless it is the highest.</summary>
    public void SetSlot(SpiritSlot slot)
    {
        if (NotifyEnabled)
        {
            Slot.Data.OnAmountChange -= CheckNotify;
            slot.Data.OnAmountChange += CheckNotify;
        }
        Slot = slot;
        SetEquiped(Hero.Rating.IsMaxRating);
    }

    public void SetEquiped(bool value)
    {
        if (value == Equiped)
            return;
        Equiped = value;
        CheckNotify();
        OnEquipChange?.Invoke();
    }

    protected override void Watch(NotifyMark mark)
    {
        mark.SetParentNotify(Hero.RatingNotifyMark);
        Slot.Data.OnAmountChange += CheckNotify;
        Hero.Level.OnLevelChange += OnHeroLevelChange;
        Client.EventMgr.AddListener(EventEnum.System_NewFuncUnlocked, OnFunctionOpens);
    }

    protected override void Unwatch()
    {
        Slot.Data.OnAmountChange -= CheckNotify;
        Hero.Level.OnLevelChange -= OnHeroLevelChange;
        Client.EventMgr.RemoveListener(EventEnum.System_NewFuncUnlocked, OnFunctionOpens);
    }

    public override void CheckNotify() => NotifyMark?.ChangeNotify(Client.Hero.GetRatingFunc is { Unlocked: true } && CanEquip);

    void OnFunctionOpens(EventEnum type, object[] args) => CheckNotify();

    public void OnHeroLevelChange(int oldLevel, int newLevel) => CheckNotify();
}
