/*
 * Prepares two heroes and the materials on the server, then uses up and refills skill points,
 * breaks through the special skill and tries the refusals. The steps share one budget:
 * RaiseLevelAndGrade has to spend the last points before RefillPoints can be offered a potion, and
 * the single potion has to be gone before gems are charged. Unlock turns to a second hero, and
 * LackStones returns to the first with its special skill set back.
 */
using GameClient;
using GameUI;
using Server.Game;

namespace Tour;

/// <summary>Unlocking skills, raising their levels and grades, skill points, the special skill and combos.</summary>
sealed class Skills : IFeature
{
    const int Lead = 8001001;
    const int Beginner = 8012001;
    const int FirstFragment = 801800101;
    const int GeneralFragment = 8020000;
    const int SpecialSkillStone = 31200;
    const int Potion = 31000;

    /// <summary>
    /// Read anew at each use, so it follows whichever hero OpenSkills has opened last. Methods that
    /// compare before and after keep the skill itself in a local.
    /// </summary>
    static HeroInfo Hero => CharacterBoard.ShowHeroInfo;

    public void Walk(Guide guide)
    {
        guide.OnServer(player =>
        {
            // Level 58 and two points give room for exactly two upgrades, which end at level 60
            // with no points left.
            player.Hero(Lead)["Skill"]![0]![3] = 58;
            player.Hero(Beginner)["Rating"] = 1;
            player.State["SkillPoint"]!["Value"] = 2;
            // Removed before the gift below, so that the player owns exactly one potion whatever
            // the bag held.
            player.State.Object("Bag").Remove($"{Potion}");
        });
        guide.Give((FirstFragment, 50), (GeneralFragment, 30), (SpecialSkillStone, 600), (Potion, 1));

        NewFuncTipDialog.ShowNewFuncList.Clear();
        OpenSkills(guide, Lead);
        guide.Picture("Page");
        RaiseLevelAndGrade(guide);
        RefillPoints(guide);
        BreakThrough(guide);
        LookAround(guide);
        guide.BackToCity();
        Unlock(guide);
        LackStones(guide);
    }

    static void OpenSkills(Guide guide, int hero)
    {
        guide.Tap("hero");
        guide.Tap(guide.Cell<HeroListItem>(cell => cell.data.ID == hero));
        guide.Tap("技能");
        guide.Expect<HistoryPage>();
    }

    /// <summary>
    /// Needs the skill page to be open, since it reads the page's current instance. Rows count from
    /// 0 and are looked up at each call.
    /// </summary>
    static SkillListItem Row(int index) => HistoryPage.instance!.skillItemList[index];

    static void RaiseLevelAndGrade(Guide guide)
    {
        var (skill, power) = (Hero.Skills[0], Hero.BattlePoint);
        guide.RefuseNext("Hero.UpgradeSkill");
        // Three taps raise two levels, because the first is refused: 58, 58, 59, 60. Both levels
        // together add 10 to the battle power.
        guide.Tap("upgrade", within: Row(0));
        guide.Tap("upgrade", within: Row(0));
        guide.Tap("upgrade", within: Row(0));
        guide.ExpectEqual(60, skill.BaseLevel);
        guide.ExpectEqual(power + 10, Hero.BattlePoint);
        guide.ExpectText("后恢复");
        // With no points left, the first row is still marked while the second is not; the first
        // can still rise in grade, as the next step does.
        guide.Expect(() => Row(0).redPoint.sprRedPoint!.Object.Active && !Row(1).redPoint.sprRedPoint!.Object.Active);
        guide.Picture("OutOfPoints");

        var description = Row(0).txtDescribe.Value;
        guide.Tap("upRating", within: Row(0));
        guide.Tap("确定");
        guide.ExpectMessage("品质已提升");
        guide.ExpectEqual(3, skill.Rating);
        guide.Expect(() => Row(0).txtDescribe.Value != description);
    }

    /// <summary>A potion is offered before a purchase.</summary>
    static void RefillPoints(Guide guide)
    {
        var points = Client.Hero.SkillPoint!;
        // No points are left at this moment, so the tap brings up the offer of the potion instead
        // of an upgrade.
        guide.Tap("upgrade", within: Row(1));
        guide.ExpectMessage("是否使用悟招酒");
        guide.Tap("确定");
        guide.ExpectEqual(20, points.NowValue);

        // Ten upgrades on each of two rows spend the 20 points from the potion. The next tap finds
        // neither points nor potion and has to offer the purchase: 20 points for 20 gems.
        foreach (var row in (int[])[1, 2])
            for (var i = 0; i < 10; i++)
                guide.Tap("upgrade", within: Row(row));
        var gems = Client.Me.Gem.Amount;
        guide.Tap("upgrade", within: Row(0));
        guide.ExpectMessage("您没有足够的技能点");
        guide.Tap("确定");
        guide.ExpectEqual(20, points.NowValue);
        guide.ExpectEqual(gems - 20, Client.Me.Gem.Amount);
    }

    static void BreakThrough(Guide guide)
    {
        var (special, power) = (Hero.HeroSpecialSkill!, Hero.BattlePoint);
        guide.RefuseNext("Hero.UpgradeSpecialSkill");
        // The refused attempt must leave the grade at 1; only the second one raises it to 2.
        guide.Tap("突破");
        guide.ExpectEqual(1, special.Grade);
        guide.Tap("突破");
        guide.Picture("Break", .3f);
        guide.ExpectClosed<HelpShield>();
        guide.ExpectEqual(2, special.Grade);
        guide.Expect(Hero.BattlePoint > power);

        guide.Tap("绝技");
        guide.Expect<SpecialSkillBoard>();
        guide.Picture("Special");
        guide.Tap("突破");
        guide.ExpectMessage("请先提升技能");
        guide.Tap("升阶");
        guide.Expect<SkillListDialog>();
        guide.Picture("Fragments");
        // Two steps back: the first leaves the list of fragments, the second the special skill's
        // board.
        guide.Back();
        guide.Back();
        guide.Expect<HistoryPage>();
    }

    static void LookAround(Guide guide)
    {
        // The tip is looked for while the finger is still down.
        guide.Hold("icon", 1, within: Row(0), meanwhile: () => guide.Expect<SkillInfoTip>());
        guide.Visit<CommonRuleDialog>("rules");
        guide.Visit<SkillListDialog>("残卷");
        guide.Screen("Text", () => SkillTipDialog.Show(Hero.Skills[0]), UI.Dialog.CloseUI);

        HeroComboSkillDialog.Show(Client.Hero[8018001]);
        guide.Picture("Combos");
        guide.Tap(guide.Cell<HeroComboSkillIconItem>());
        guide.Expect<ItemInfoTipDialog>();
    }

    static void Unlock(Guide guide)
    {
        OpenSkills(guide, Beginner);
        guide.Picture("Locked");
        // Row 0 is held back by the hero's level and row 3 by the hero's grade, which Walk has set
        // to 1. Row 2 can be unlocked at that grade.
        guide.Tap("upgrade", within: Row(0));
        guide.ExpectMessage("该技能等级已达上限，请先提升英雄等级");
        guide.Tap("unlock", within: Row(3));
        guide.ExpectMessage("需要英雄境界达到");
        guide.Tap("unlock", within: Row(2));
        guide.ExpectMessage("解锁成功");
        guide.Expect(Hero.Skills[2].Unlocked);
        guide.Tap("突破");
        guide.ExpectMessage("解锁条件");
        guide.Tap("确定");
    }

    static void LackStones(Guide guide)
    {
        guide.OnServer(player =>
        {
            // Undoes the earlier breakthrough, which left grade 2, and takes away what remains of
            // the 600 stones, so that the lack of stones is what stops the attempt.
            player.Hero(Lead)["SpecSkill"] = 1;
            player.State.Object("Bag").Remove($"{SpecialSkillStone}");
        });
        OpenSkills(guide, Lead);
        guide.Tap("突破");
        guide.ExpectMessage("数量不足");
        guide.Expect<ItemInfoTipDialog>();
        guide.Back();
    }
}
