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

        // What the player holds and may do. These dots can't wait for the server: skills and meridians grow before it answers.
        (EventEnum.Item_AmountChange, CheckParts),
        (EventEnum.Player_GoldChange, CheckParts),
        (EventEnum.Hero_SkillPointChange, CheckParts),
        (EventEnum.System_NewFuncUnlocked, CheckParts),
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
        NotifyMark = NotifyMark.Below(Client.Hero.NotifyMark);
        CharacterNotifyMark = NotifyMark.Below(NotifyMark);
        UpgradeNotifyMark = NotifyMark.Below(CharacterNotifyMark);
        CanEquipNotify = NotifyMark.Below(CharacterNotifyMark);
        RatingNotifyMark = NotifyMark.Below(NotifyMark);
        MeridianNotifyMark = NotifyMark.Below(NotifyMark);
        TalentNotifyMark = NotifyMark.Below(NotifyMark);
        SkillNotifyMark = NotifyMark.Below(NotifyMark);
        SpecialSkillNotifyMark = NotifyMark.Below(SkillNotifyMark);
        HistoryNotify = new();
        SwitchPartMarks(true);
        CheckUpGrade();
        CheckCanEquip();
        foreach (var (type, listener) in MarkListeners)
            Client.EventMgr.AddListener(type, listener);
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

    /// <summary>What has a red dot of its own, besides the skills.</summary>
    NotifySource?[] Parts => [HeroSpecialSkill, Rank, Rating, .. SpiritStones, .. Historys, .. Talents, Meridian];

    void SwitchPartMarks(bool on)
    {
        foreach (var skill in Skills)
            skill.NotifyEnabled = on;
        foreach (var part in Parts)
            part?.NotifyEnabled = on;
    }

    void CheckParts()
    {
        if (!NotifyEnabled)
            return;
        foreach (var skill in Skills)
            skill.CheckNotify();
        foreach (var part in Parts)
            part?.CheckNotify();
    }

    void CheckParts(EventEnum type, params object[] args) => CheckParts();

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
