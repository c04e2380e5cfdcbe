namespace GameClient;

public partial class HeroInfo
{
    /// <summary>Heroes up to this level may rise above the player's.</summary>
    const int FreeLevels = 9;

    /// <summary>The hero's red dot. It and all marks below it are null while <see cref="NotifyEnabled"/> is false.</summary>
    public NotifyMark? NotifyMark;
    public NotifyMark? CharacterNotifyMark;
    public NotifyMark? UpgradeNotifyMark;
    public NotifyMark? CanEquipNotify;
    public NotifyMark? RatingNotifyMark;
    public NotifyMark? MeridianNotifyMark;
    public NotifyMark? TalentNotifyMark;
    public NotifyMark? SkillNotifyMark;
    public NotifyMark? SpecialSkillNotifyMark;

    /// <summary>The dot of the biography button. It has no parent.</summary>
    public NotifyMark? HistoryNotify;

    (EventEnum, EventListener)[] MarkListeners =>
    [
        (EventEnum.Item_AmountChange, HaveNewItem),
        (EventEnum.Hero_UpgradeSkill, HeroUpgradeSkill),
        (EventEnum.Equip_DefuseEquip, CloseRecommond),
        (EventEnum.Player_LevelUp, CheckUpGrades),
        (EventEnum.System_ClientInited, CheckRecommonds),
    ];

    /// <summary>Whether the hero keeps red dots. The hero module switches them on for heroes who stand in a team.</summary>
    public bool NotifyEnabled
    {
        get => NotifyMark != null;
        set
        {
            if (value == NotifyEnabled)
                return;
            if (value)
                EnableMarks();
            else
                DisableMarks();
        }
    }

    void EnableMarks()
    {
        NotifyMark = Below(Client.Hero.NotifyMark);
        CharacterNotifyMark = Below(NotifyMark);
        UpgradeNotifyMark = Below(CharacterNotifyMark);
        CanEquipNotify = Below(CharacterNotifyMark);
        RatingNotifyMark = Below(NotifyMark);
        MeridianNotifyMark = Below(NotifyMark);
        TalentNotifyMark = Below(NotifyMark);
        SkillNotifyMark = Below(NotifyMark);
        SpecialSkillNotifyMark = Below(SkillNotifyMark);
        HistoryNotify = new();
        SwitchPartMarks(true);
        CheckUpGrade();
        CheckCanEquip();
        foreach (var (type, listener) in MarkListeners)
            Client.EventMgr.AddListener(type, listener);

        static NotifyMark Below(NotifyMark parent)
        {
            var mark = new NotifyMark();
            mark.SetParentNotify(parent);
            return mark;
        }
    }

    void DisableMarks()
    {
        SwitchPartMarks(false);

        // Children go before their parents, so that no parent counts a child off twice.
        Drop(ref UpgradeNotifyMark);
        Drop(ref CanEquipNotify);
        Drop(ref CharacterNotifyMark);
        Drop(ref RatingNotifyMark);
        Drop(ref MeridianNotifyMark);
        Drop(ref TalentNotifyMark);
        Drop(ref SpecialSkillNotifyMark);
        Drop(ref SkillNotifyMark);
        Drop(ref NotifyMark);
        Drop(ref HistoryNotify);
        foreach (var (type, listener) in MarkListeners)
            Client.EventMgr.RemoveListener(type, listener);

        static void Drop(ref NotifyMark? mark)
        {
            mark!.Reset();
            mark = null;
        }
    }

    void SwitchPartMarks(bool on)
    {
        if (HeroSpecialSkill != null)
            HeroSpecialSkill.NotifyEnabled = on;
        Rank.NotifyEnabled = on;
        Rating.NotifyEnabled = on;
        foreach (var skill in Skills)
            skill.NotifyEnabled = on;
        foreach (var stone in SpiritStones)
            stone.NotifyEnabled = on;
        foreach (var history in Historys)
            history?.NotifyEnabled = on;
        foreach (var talent in Talents)
            talent.NotifyEnabled = on;
        Meridian?.NotifyEnabled = on;
    }

    /// <summary>The bag holds a potion that the hero can use.</summary>
    public bool CanUsePotion =>
        (Level < Client.Me.Level.Level || Level <= FreeLevels) && Client.Bag.GetItems(ItemType.ExpPotion).Exists(stack => stack.Amount > 0);

    /// <summary>The player has a better piece for one of the slots.</summary>
    public bool CanWearBetter => Enumerable.Range(0, EquipSlotCount).Any(slot => GetRecommondEquip(slot) != null);

    public void CheckUpGrade() => UpgradeNotifyMark?.ChangeNotify(CanUsePotion);
    public void CheckCanEquip() => CanEquipNotify?.ChangeNotify(CanWearBetter);

    public void CheckUpgradeSpSkill() => SpecialSkillNotifyMark?.ChangeNotify(HeroSpecialSkill is { CanUpgrade: true });

    void CheckUpGrades(EventEnum type, params object[] args)
    {
        CheckUpGrade();
        CheckCanEquip();
    }

    void CheckRecommonds(EventEnum type, params object[] args) => CheckCanEquip();
    void HeroUpgradeSkill(EventEnum type, params object[] args) => CheckCanEquip();

    void CloseRecommond(EventEnum type, params object[] args)
    {
        if (CanEquipNotify)
            CheckCanEquip();
    }

    void HaveNewItem(EventEnum type, params object[] args)
    {
        if (Client.Item[Convert.ToInt32(args[0])]?.ItemType == ItemType.ExpPotion)
            CheckUpGrade();
    }
}
