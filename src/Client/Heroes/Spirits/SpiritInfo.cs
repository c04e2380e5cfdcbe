namespace GameClient;

/// <summary>One spirit stone slot of one hero. All slots must be filled before the hero's rating can rise.</summary>
public class SpiritInfo(HeroInfo hero, SpiritSlot slot, int index) : NotifySource
{
    public readonly HeroInfo Hero = hero;
    public readonly int Index = index;

    public SpiritSlot Slot { get; private set; } = slot;

    /// <summary>At the highest rating every slot counts as filled.</summary>
    public bool Equiped { get; private set; } = hero.Rating.IsMaxRating;

    /// <summary>For scripts.</summary>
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
        Slot = slot;
        SetEquiped(Hero.Rating.IsMaxRating);
    }

    public void SetEquiped(bool value)
    {
        if (value == Equiped)
            return;
        Equiped = value;
        OnEquipChange?.Invoke();
    }

    protected override bool IsLit => Client.Hero.GetRatingFunc is { Unlocked: true } && CanEquip;
    protected override NotifyMark?[] ParentMarks => [Hero.RatingNotifyMark];

    /// <summary>For scripts.</summary>
    public void OnHeroLevelChange(int oldLevel, int newLevel) => CheckNotify();
}
