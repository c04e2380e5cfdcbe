namespace GameClient;

public partial class HeroInfo
{
    /// <summary>Heroes up to this level may rise above the player's.</summary>
    const int FreeLevels = 9;

    /// <summary>The hero's red dot. While <see cref="NotifyEnabled"/> is false it is dark, and all marks below it are null.</summary>
    public readonly NotifyMark NotifyMark = new();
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

    /// <summary>Whether the hero keeps red dots. The hero module switches them on for heroes who stand in a team.</summary>
    public bool NotifyEnabled
    {
        get => CharacterNotifyMark != null;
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
        NotifyMark.SetParentNotify(Client.Hero.NotifyMark);
        CharacterNotifyMark = NotifyMark.Below(NotifyMark);
        UpgradeNotifyMark = NotifyMark.Below(CharacterNotifyMark);
        CanEquipNotify = NotifyMark.Below(CharacterNotifyMark);
        RatingNotifyMark = NotifyMark.Below(NotifyMark);
        MeridianNotifyMark = NotifyMark.Below(NotifyMark);
        TalentNotifyMark = NotifyMark.Below(NotifyMark);
        SkillNotifyMark = NotifyMark.Below(NotifyMark);
        SpecialSkillNotifyMark = NotifyMark.Below(SkillNotifyMark);
        HistoryNotify = new();
        CheckNotify();
    }

    void DisableMarks()
    {
        SwitchPartMarks(false);
        Drop(ref UpgradeNotifyMark);
        Drop(ref CanEquipNotify);
        Drop(ref CharacterNotifyMark);
        Drop(ref RatingNotifyMark);
        Drop(ref MeridianNotifyMark);
        Drop(ref TalentNotifyMark);
        Drop(ref SpecialSkillNotifyMark);
        Drop(ref SkillNotifyMark);
        Drop(ref HistoryNotify);

        static void Drop(ref NotifyMark? mark)
        {
            mark!.Reset();
            mark = null;
        }
    }

    internal void CheckNotify()
    {
        if (!NotifyEnabled)
            return;
        CheckUpGrade();
        CheckCanEquip();
        SwitchPartMarks(true);
    }

    /// <summary>Switches on or off the red dots of all that the hero consists of, and asks those that are on.</summary>
    void SwitchPartMarks(bool on)
    {
        foreach (var skill in Skills)
        {
            skill.NotifyEnabled = on;
            skill.CheckNotify();
        }
        Switch(HeroSpecialSkill);
        Switch(Rank);
        Switch(Rating);
        Switch(Meridian);
        foreach (var stone in SpiritStones)
            Switch(stone);
        foreach (var history in Historys)
            Switch(history);
        foreach (var talent in Talents)
            Switch(talent);

        void Switch(NotifySource? part)
        {
            part?.NotifyEnabled = on;
            part?.CheckNotify();
        }
    }

    /// <summary>The bag holds a potion that the hero can use.</summary>
    public bool CanUsePotion =>
        (Level < Client.Me.Level.Level || Level <= FreeLevels) && Client.Bag.Holds(ItemType.ExpPotion);

    /// <summary>The player has a better piece for one of the slots.</summary>
    public bool CanWearBetter => Client.Equip.HoldsBetter(this);

    public void CheckUpGrade() => UpgradeNotifyMark?.ChangeNotify(CanUsePotion);
    public void CheckCanEquip() => CanEquipNotify?.ChangeNotify(CanWearBetter);

    /// <summary>For scripts.</summary>
    public void CheckUpgradeSpSkill() => SpecialSkillNotifyMark?.ChangeNotify(HeroSpecialSkill is { CanUpgrade: true });
}
