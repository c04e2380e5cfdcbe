/*
 * Shows a hero's special skill and starts its break-through. Show puts the hero into a static
 * holder, from which the HeroInfo property and everything drawn here are derived. SetData and
 * ResumeUI both end in RefreshData, which redraws from the hero's current state. BtnBreak either
 * reports the first unmet requirement or starts goEffect, handing it RefreshData as a callback.
 */
namespace GameUI;

/// <summary>The special skill of one hero, and what each of the hero's skills still needs before it can break through.</summary>
public sealed class SpecialSkillBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_SpecialSkill,
        [UIItemName.MENU_BACKGROUND_NOCLICK_NO_BORDER, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, "UI/Dialog/Character/SpecialSkillBoard"])
    {
        SortIndex = 0,
    };

    public SkillPage specialSkill;
    public HeroFigure figure;
    public Image imgSpSkill;
    public Image imgSpSkillFrame;
    public Text txtName;
    public SceneObject goLock;
    public Image imgUpGradeRedPoint;
    public BreakEffect goEffect;
    public List<UpGradeSkillItem> SkillIcons = [];

    /// <summary>
    /// Starts out null, and the HeroInfo property dereferences it, so Show has to supply a hero
    /// before the board is drawn.
    /// </summary>
    static readonly Purpose<HeroInfo> shownHero = new(null!);

    /// <summary>The player's first hero takes the place of one who was dismantled while another menu covered the board.</summary>
    public static HeroInfo HeroInfo => shownHero.Value.Data.MyInfo ?? Client.Me.GetMyHeros()[0];

    static HeroSpecialSkillInfo Special => HeroInfo.HeroSpecialSkill!;

    public static void Show(HeroInfo heroInfo) => UI.Dialog.ShowUI<SpecialSkillBoard>(ThisInfo, () => shownHero.Value = heroInfo);

    public override void SetData()
    {
        goEffect.Object.Active = false;
        RefreshData();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        RefreshData();
    }

    public void RefreshData()
    {
        figure.Hero = HeroInfo.Data.Data.Prefab;
        // Zip stops at the shorter list, so a skill without an icon is not drawn and a surplus
        // icon is left as it was.
        foreach (var (icon, skill) in SkillIcons.Zip(HeroInfo.Skills))
        {
            // A skill that has reached its goal gets a grey, disabled button; the others offer a
            // rise in grade or an unlock.
            var reached = IsReached(skill);
            icon.SetData(skill, ResumeUI);
            icon.SetButton(reached ? "已达成" : skill.Unlocked ? "升阶" : "解锁", !reached, reached);
        }
        specialSkill.SetData(HeroInfo);
        goLock.Active = Special.Grade < 1;
        // At grade 0 the lock is shown instead, and both images keep their earlier sprites.
        if (Special is { Grade: > 0, Data: { } row })
        {
            imgSpSkill.Sprite = AtlasManager.GetSprite(row.Icon);
            imgSpSkillFrame.Sprite = CommonSkillIcon.FrameOf(Special.Grade);
        }
        imgUpGradeRedPoint.Object.Active = Special.CanUpgrade;
        txtName.Value = Special.Data?.Name ?? "";
    }

    /// <summary>A skill at its highest grade counts too, or the special skill could never pass that grade here.</summary>
    static bool IsReached(SkillInfo skill) => skill.Unlocked && (skill.Rating > Special.Grade || skill.IsMaxRating);

    /// <summary>
    /// The order decides which message the player sees: highest grade, then the first skill that
    /// falls behind, then a missing item, then the general reason. With the special skill at grade
    /// 2, an unlocked skill needs rating 3 unless it is already at its maximum. Only as many skills
    /// as there are icons are checked.
    /// </summary>
    public void BtnBreak()
    {
        if (Special.NextData == null)
            TextTip.Show("已达到最高品质");
        else if (HeroInfo.Skills.Take(SkillIcons.Count).FirstOrDefault(skill => !IsReached(skill)) is { } behind)
            TextTip.Show(string.Format(behind.Unlocked ? "请先提升技能 {0} 品阶" : "请先解锁技能 {0}", Colored.Green(behind.Data.Name)));
        else if (Special is { CanUpgrade: true, NeedItem: null })
            goEffect.Break(HeroInfo, RefreshData);
        else if (Special.NeedItem is { } missing)
            SkillPage.TellMissing(missing);
        else
            NoticeTip.Tell(Special.UpgradeDesc);
    }

    public void BtnShowRule() => CommonRuleDialog.Show(Client.Skill.GetSpecialSkillFunc()!);
}
