/*
 * Greys the button while the skill can't take a level, and answers a tap either with the obstacle
 * or with the upgrade. An upgrade is handed to HistoryPage, then simulated on the skill, and last
 * the screens are redrawn.
 */
namespace GameUI;

/// <summary>Raises a skill by one level with each tap. The level shows at once, without waiting for the server.</summary>
public sealed class SkillAddButton : Component, IPointerClick
{
    public Image imgButton;

    SkillInfo? info;

    public void SetData(SkillInfo info)
    {
        this.info = info;
        ShowState();
    }

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnPointsBought, EventEnum.Hero_BuySkillPoint);

    void OnPointsBought(EventEnum type, params object[] args) => ShowState();

    /// <summary>
    /// The button is also grey before SetData, while there is no skill. A function that isn't found
    /// doesn't count as locked.
    /// </summary>
    void ShowState() =>
        PlaxoGrey.SetGreyMaterailAll(imgButton, info is not { CanUpgrade: true } || Client.Skill.GetUpgradeFunc() is { Unlocked: false });

    public void OnPointerClick(PointerEvent e)
    {
        if (!FuncLock.Pass(Client.Skill.GetUpgradeFunc(), isSilent: true))
            return;
        // Without a skill the state is null and matches no case, so the tap does nothing.
        switch (info?.GetUpgradeState())
        {
            case SkillUpgradeState.MaxLimit: TextTip.Show("该技能等级已达上限，请先提升英雄等级"); break;
            case SkillUpgradeState.Locked: TextTip.Show("该技能还未解锁，无法升级"); break;
            case SkillUpgradeState.NeedUpRating: TextTip.Show("请先提升技能品阶"); break;
            case SkillUpgradeState.MaxLevel: TextTip.Show("该技能已达最大等级"); break;
            case SkillUpgradeState.NoSkillPoint: HistoryPage.BuySkillPoint(); break;
            case SkillUpgradeState.NoGold: UI.Interface.ShowNoGoldTip(SkillListItem.NoGoldTip); break;
            case SkillUpgradeState.CanUpgrade: Upgrade(info); break;
        }
    }

    static void Upgrade(SkillInfo skill)
    {
        HistoryPage.AddSkillToUpgrade(skill);
        HistoryPage.UpgradeSkills();
        skill.SimulateUpgrade(null);
        // Comes last, because the screens read the level and gold that the simulation has just
        // changed.
        SkillListItem.RefreshScreens();
    }
}
