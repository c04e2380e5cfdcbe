/*
 * Works through the growth pages of one lead hero and finishes on the spirit stones of a second
 * hero. Walk opens the lead's character board once, and the sections then move from tab to tab on
 * it, so their order matters. Many steps follow one pattern: try the action where it must fail,
 * read the message, then do it properly and compare the hero's data. The amounts and levels
 * expected depend on what the account owns at the start and on what earlier steps have spent.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>A hero's talents, meridian, spirit stones, mantras and biography.</summary>
sealed class Growth : IFeature
{
    const int LeadID = 8001001;

    /// <summary>A hero outside the team, with empty spirit stone slots.</summary>
    const int BenchID = 8008001;

    /// <summary>
    /// Looks the hero up on each use, so the checks read the client's current data.
    /// </summary>
    static HeroInfo Lead => Client.Me.GetMyHero(LeadID)!;

    public void Walk(Guide guide)
    {
        OpenLead(guide);
        Talents(guide);
        ExchangeTalents(guide);
        Meridian(guide);
        Mantras(guide);
        Biography(guide);
        SpiritStones(guide);
    }

    static void OpenLead(Guide guide)
    {
        guide.Tap("hero");
        guide.Tap(guide.Cell<HeroListItem>(cell => cell.data.ID == LeadID));
        guide.Expect<CharacterBoard>();
    }

    static void Talents(Guide guide)
    {
        guide.Tap("天赋");
        guide.Picture("Talents");
        ReadRules(guide);

        var power = Lead.BattlePoint;
        // The refused upgrade must leave the level at 3, so the same tap afterwards is what brings
        // it to 4.
        guide.RefuseNext("Hero.UpgradeTalent");
        guide.Tap("升级", Talent(0));
        guide.ExpectEqual(3, Lead.Talents[0].Level);
        guide.Tap("升级", Talent(0));
        guide.Expect(() => Lead.Talents[0].Level == 4 && Lead.BattlePoint > power);
        // Two upgrades use up the soul crystals, so the third has to end in the shortage message,
        // whose offer is then declined.
        guide.Tap("升级", Talent(1));
        guide.Tap("升级", Talent(0));
        guide.ExpectMessage("当前魂晶不足");
        guide.Tap("butNO");

        var locks = Client.Me.TalentLock.Amount;
        guide.Tap("locks");
        // The two taps add 9 to the amount on show, and the purchase must bring 10, so the dialog
        // has to start at 1: 1 + 10 - 1 = 10.
        guide.Tap("+10");
        guide.Tap("-1");
        guide.Picture("BuyLocks");
        guide.Tap("购买");
        guide.ExpectClosed<BuyTalentLockDialog>();
        guide.ExpectEqual(locks + 10, Client.Me.TalentLock.Amount);

        // Locks every slot, because a reset with nothing left to change must be refused. Tapping
        // two locks again then frees slots 1 and 2 and keeps slot 0.
        for (var slot = 0; slot < HeroInfo.TalentSlots; slot++)
            guide.Tap("lock", Talent(slot));
        guide.Tap("洗炼");
        guide.ExpectMessage("天赋已加锁无法洗炼");
        guide.Tap("lock", Talent(1));
        guide.Tap("lock", Talent(2));
        // Copies the list, so that the comparison still has the old talents after the reset has
        // changed the hero's own list.
        var before = Lead.Talents.ToList();
        guide.Tap("洗炼");
        guide.Picture("ResetTalents");
        guide.Tap("确定");
        guide.Expect(() => Lead.Talents[0] == before[0] && Lead.Talents[1] != before[1]);
        // Ten locks were bought and the reset spends one, which leaves the starting amount plus 9.
        guide.ExpectEqual(locks + 9, Client.Me.TalentLock.Amount);
        guide.Picture("NewTalents");
        guide.Expect(Talent(0).IsLock && !Talent(1).IsLock);

        // Finds the cell anew for each call, so no step holds on to a row from before a refresh.
        TalentListItem Talent(int index) => guide.Cell<TalentListItem>(index);
    }

    /// <summary>Only the artifact screen leads to this dialog, so the hero's form is opened by code.</summary>
    static void ExchangeTalents(Guide guide)
    {
        // The dialog is shown from the callback, because it needs the discarded talents to have
        // arrived.
        Lead.GetDiscardedTalents(_ => DiscardedTalentDialog.Show(Lead));
        var dialog = guide.Expect<DiscardedTalentDialog>();
        var returning = Lead.DiscardedTalents![0];
        // With a talent chosen on one side only, the exchange must ask for a valid pair; choosing
        // one on the other side completes it.
        guide.Tap("togg", dialog.contentUsing, index: 1);
        guide.Tap("置换");
        guide.ExpectMessage("请选择正确的组合置换");
        guide.Tap("togg", dialog.contentDiscarded);
        guide.Picture("DiscardedTalents");
        guide.Tap("置换");
        guide.Picture("ExchangeTalents");
        guide.Tap("确定");
        guide.ExpectMessage("置换成功");
        // The first discarded talent must now sit in slot 1, the one chosen among those in use.
        guide.Expect(Lead.Talents[1] == returning);
        guide.Back();
    }

    static void Meridian(Guide guide)
    {
        var meridian = Lead.Meridian!;
        guide.Tap("经脉");
        guide.Picture("Meridian");
        ReadRules(guide);
        var names = guide.Expect<MeridianPage>().attrDescItems[0];
        // The colour of the attribute name is checked while the point is held down, not after it
        // is let go.
        guide.Hold(guide.Cell<MeridianPointItem>("涌泉"), .5f, meanwhile: () => guide.Expect(names.Value.StartsWith("<color")));
        guide.Tap("earlier");
        guide.ExpectText("满级");
        guide.Picture("MeridianPassed");
        guide.Tap("later");

        guide.Tap("吞服");
        // A single tap is checked first, then a long hold has to fill the level: the breakthrough
        // becomes possible and the stone count is back at 0.
        guide.ExpectEqual(4, meridian.StoneInNextLevel);
        guide.Hold("吞服", 5);
        guide.Expect(() => meridian is { UpgradeState: true, StoneUse: 0 });
        guide.Hold("突破", 1);
        guide.Picture("Breakthrough");
        guide.Tap("butOK");
        guide.ExpectMessage("经脉突破成功");
        guide.ExpectEqual(3, meridian.MeridianRank);
        guide.Picture("MeridianNext");

        guide.Hold("吞服", 2);
        guide.Expect<ItemInfoTipDialog>();
        guide.Back();

        // Opens the amount dialog by code, with 5 stones to start from, and raises the amount by
        // holding the button.
        AddMeridianChipDialog.Show(MeridianInfo.Stone, 5);
        guide.Expect<AddMeridianChipDialog>();
        guide.Hold("+1", 1.5f);
        guide.Picture("ChipAmount");
        guide.Tap("修炼");
    }

    static void Mantras(Guide guide)
    {
        guide.Tap("装备");
        guide.Tap("真言");
        guide.Expect<MantraDialog>();
        guide.Tap("升级属性");
        guide.ExpectMessage("请选择要升级的属性");
        // An attribute has to be selected before upgrading, as the message just before shows. The
        // same selection on a mantra that is still locked gives a different refusal, which the
        // next part checks.
        guide.Tap(guide.Cell<MantraBuffIcon>());
        guide.Picture("Mantra");
        ReadRules(guide);

        const int fresh = 4;
        var mantra = Lead.Mantras[fresh];
        guide.Tap(guide.Cell<MantraToggleIcon>(toggle => toggle.Id == fresh));
        guide.Tap(guide.Cell<MantraBuffIcon>());
        guide.Tap("升级属性");
        guide.ExpectMessage("请参悟真言并破境");
        guide.Picture("MantraLocked");

        guide.Tap("参悟真言");
        var potion = guide.Expect<MantraLvUpDialog>().btnExpPotion[0];
        guide.Tap("参悟");
        guide.ExpectMessage("未使用材料");
        // Two potions go in and one comes out again, so that both adding and removing are used
        // before the breakthrough.
        guide.Tap(potion);
        guide.Tap(potion);
        guide.Tap("minus", potion);
        guide.Picture("Intensify");
        guide.Cover();
        guide.Tap("破境");
        guide.ExpectMessage("破境成功");
        guide.ExpectEqual(100, mantra.Level.Exp);
        guide.Back();

        guide.Tap("升级属性");
        // The first buff can be unlocked only now that the mantra has had its breakthrough; the
        // same button was refused before.
        guide.Expect(() => mantra.Buffs.GetAt(0).Value.Unlocked);
        guide.Back();
    }

    static void Biography(Guide guide)
    {
        guide.Tap("技能");
        guide.Tap("传记");
        var dialog = guide.Expect<HeroHistoryListDialog>();
        // Entry 5 lacks its scrolls and must refuse. Entry 2 can be unlocked, which closes the
        // list and marks the chapter as equipped.
        guide.Tap(dialog.Items[5]);
        guide.Tap("解锁");
        guide.ExpectMessage("缺少需要的残卷");
        guide.Tap(dialog.Items[2]);
        guide.Picture("Biography");
        guide.Tap("解锁");
        guide.ExpectClosed<HeroHistoryListDialog>();
        guide.Expect(Lead.Historys[2]!.Equiped);

        guide.Screen("Chapter", () => HeroHistoryInfoDialog.Show(Lead, Lead.Historys[3]), guide.Back);
    }

    static void SpiritStones(Guide guide)
    {
        guide.Tap("元神");
        var page = guide.Expect<PrimordialPage>();
        guide.Picture("Spirits");
        ReadRules(guide);
        // Slot 0 of the lead is already filled and slot 5 needs a higher hero level, so both taps
        // must end in a message.
        guide.Tap(page.spiritItems[0]);
        guide.ExpectMessage("已镶嵌该元神石");
        guide.Tap(page.spiritItems[5]);
        guide.ExpectMessage("需要英雄等级达到");

        var hero = Client.Me.GetMyHero(BenchID)!;
        // The cell is found by its object's name, which is the hero's ID as text.
        guide.Tap(guide.Cell<CharacterListItem>(cell => cell.Object.Name == $"{BenchID}"));
        guide.Tap("raise");
        guide.ExpectMessage("英雄元神镶嵌齐全才可进阶");
        // Keeps the background index from before the first stone, since inlaying one has to change
        // it.
        var picture = hero.Rating.BackIndex;
        guide.Tap(page.spiritItems[0]);
        guide.Tap("butOK");
        guide.Expect(() => hero.SpiritStones[0].Equiped && hero.Rating.BackIndex != picture);
        guide.Picture("SpiritsToInlay");
        guide.Tap("一键镶嵌");
        guide.Expect(() => hero.EquitAllSpiritStones);
        guide.Tap("raise");
        guide.Tap("butOK");
        // Raising the rating uses the stones up: the new rating is 4 and the first slot is empty
        // again.
        guide.Expect(() => hero.Rating == 4 && !hero.SpiritStones[0].Equiped);
        guide.Expect<RatingUpDialog>();
        guide.Picture("NewRating");
        guide.Tap("确定");
    }

    /// <summary>
    /// Shared by the pages with a rules button; it relies on the page just opened being the one in
    /// front.
    /// </summary>
    static void ReadRules(Guide guide)
    {
        guide.Visit<CommonRuleDialog>("rules");
    }
}
