/*
 * Works on the board of one hero and compares the client's hero data before and after each change.
 * The Hero property follows whatever the board shows: the lead during Look and Dress, the twin
 * from the tap in Walk onwards. Walk first gives two twins, because RaiseStars uses one up as
 * material for the other. The last two steps leave the board, one for the bag and one to prepare a
 * hero on the server.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>The first page of the hero board: equipment, level and stars, and the dialogs that show a hero.</summary>
sealed class HeroBoard : IFeature
{
    /// <summary>
    /// These are full ids. Dividing by 1000 gives the kind that Give and GetMyHerosBy take: 8020001
    /// / 1000 = 8020.
    /// </summary>
    const int Lead = 8001001, Twin = 8020001;

    /// <summary>
    /// Read anew at each use, so a waiting condition sees the present hero and not the one from the
    /// start.
    /// </summary>
    static HeroInfo Hero => CharacterBoard.ShowHeroInfo;

    public void Walk(Guide guide)
    {
        guide.Give((Twin / 1000, 2));
        guide.Tap("hero");
        guide.Tap(guide.Cell<HeroListItem>(cell => cell.data.ID == Lead));
        guide.Expect<CharacterBoard>();
        guide.Picture("Hero");
        Look(guide);
        Dress(guide);
        guide.Tap(guide.Cell<CharacterListItem>(cell => cell.Object.Name == $"{Twin}"));
        RaiseLevel(guide);
        RaiseStars(guide);
        ShowFromElsewhere(guide);
        BuyAndGrind(guide);
        UsePotionsFromTheBag(guide);
        WasteExperience(guide);
    }

    static void Look(Guide guide)
    {
        guide.Drag("characterRotate", 120, 0);
        // The absolute value accepts a turn to either side; more than 10 degrees shows that the
        // drag reached the figure.
        guide.Expect(MathF.Abs(CameraRotate.AngleNormal180(CharacterShow.Instance!.characterPos.LocalAngles.Y)) > 10);
        guide.Tap("详细属性");
        guide.Picture("Attributes");
        guide.Back();
        guide.Tap("ethnic");
        guide.Picture("Peoples");
        guide.Back();
        guide.Visit<HeroComboSkillDialog>("combos");
        guide.Visit<FightPrepareBoard>("team");
    }

    static void Dress(Guide guide)
    {
        // Kept from before the undressing, because taking the equipment off has to lower it.
        var power = Hero.BattlePoint;
        guide.Tap("一键卸下");
        guide.Expect<EquipUnInlayListDialog>();
        guide.Tap("确定");
        guide.Expect(() => !Hero.HasEquip && Hero.BattlePoint < power);
        guide.Picture("Undressed");
        // One slot is filled by hand first, and the button for all then fills the rest.
        guide.Tap("slot0");
        guide.Tap("装备");
        guide.Expect(() => Hero.HasEquipIndex(0));
        guide.Tap("一键装备");
        guide.Expect(() => Hero.IsFullEquip);
        // The board groups the digits, so 12345 would be looked for as "12,345".
        guide.ExpectText($"{Hero.BattlePoint:#,0}");
    }

    static void RaiseLevel(Guide guide)
    {
        guide.Tap("升级");
        var dialog = guide.Expect<CharacterLvUpDialog>();
        guide.Tap(dialog.useExpPotion[1]);
        // The first attempt is refused and must leave the hero at level 1. The next tap then
        // succeeds with the potion still chosen.
        guide.RefuseNext("Bag.UseExpPotion");
        guide.Tap("升级");
        guide.ExpectEqual(1, Hero.Level.Level);
        guide.Tap("升级");
        guide.Expect(() => Hero.Level > 1);
        guide.Picture("LevelUp");
        guide.Back();
    }

    static void RaiseStars(Guide guide)
    {
        // Counted before the material is spent, to show below that exactly one hero is gone.
        var heroes = Client.Me.MyHerosCount;
        guide.Tap("升星");
        guide.Tap("rankUp");
        guide.ExpectMessage("材料英雄数量不足");
        guide.Tap("materials");
        guide.Tap(guide.Cell<HeroFuseMatItem>(0));
        // One hero fills the demand, so the second is turned away and the first stays chosen.
        guide.Tap(guide.Cell<HeroFuseMatItem>(1));
        guide.ExpectMessage("材料个数已满");
        guide.Picture("Materials");
        guide.Visit<ItemInfoTipDialog>(guide.Cell<HeroFuseMatItem>(cell => cell.goAdd.Active));
        guide.Tap("确定");
        guide.Picture("StarUp");
        // The other hero of the same kind, as the one on the board can't be its own material.
        var material = Client.Me.GetMyHerosBy(Twin / 1000).Find(hero => hero != Hero)!;
        // Set only in the client's data to bring up the message about training. It has to be taken
        // back, or the next attempt would be stopped as well.
        material.isPractic = true;
        guide.Tap("rankUp");
        guide.ExpectMessage("英雄正在修炼中");
        material.isPractic = false;
        guide.Tap("rankUp");
        guide.Expect<RankUpDialog>();
        guide.Picture("NewStar");
        guide.ExpectEqual(4, Hero.Rank.Rank);
        guide.ExpectEqual(heroes - 1, Client.Me.MyHerosCount);
        guide.Tap("确定");

        // The second star is paid with common stones.
        var stones = Client.Me.CommonSoulStone.Amount;
        guide.Tap("升星");
        guide.Tap("御");
        guide.Tap("全部");
        // The cell is found by the hero itself, since heroes of one kind would look alike by id.
        guide.Tap(guide.Cell<HeroFuseItem>(cell => cell.info == Hero));
        guide.Tap("materials");
        guide.Tap(guide.Cell<HeroFuseMatItem>(0));
        guide.Tap("确定");
        guide.Tap("rankUp");
        guide.Expect<RankUpDialog>();
        // The price is 90 stones, so an amount of 100 would leave 10.
        guide.ExpectEqual(stones - 90, Client.Me.CommonSoulStone.Amount);
        guide.Tap("确定");
    }

    static void ShowFromElsewhere(Guide guide)
    {
        var lead = Client.Me.GetMyHero(Lead)!;
        guide.Screen("Details", () => HeroInfoDetailsDialog.Show(lead), UI.Dialog.CloseUI);
        // Both dialogs get the lead as an argument while the board shows the twin. The tip is
        // placed at slot3, so the board must still be open.
        guide.Screen("Tip", () => HeroInfoTipDialog.Show(new(lead), guide.Find("slot3").Place), HeroInfoTipDialog.Close);
    }

    static void BuyAndGrind(Guide guide)
    {
        var points = Client.Hero.SkillPoint!.NowValue;
        guide.Tap("技能");
        guide.Tap("buyPoints");
        guide.Picture("SkillPoints");
        guide.Tap("购买");
        guide.Expect(() => Client.Hero.SkillPoint.NowValue > points);

        var powder = Client.Me.CommonSoulStuff.Amount;
        guide.Tap("天赋");
        guide.Tap("powder");
        guide.Tap("开始化魂");
        guide.ExpectMessage("请添加精魄");
        var slowlyPressed = guide.Cell<SoulStonePowderListItem>(1);
        // A press of .6 seconds must add exactly one, hence a label that begins with "1/". The
        // longer hold below is made on another cell.
        guide.Hold(slowlyPressed, .6f);
        guide.Expect(slowlyPressed.labAmout.Value.StartsWith("1/"));
        guide.Hold(guide.Cell<SoulStonePowderListItem>(0), 1.5f);
        guide.Tap("less");
        guide.Picture("Powder");
        guide.Cover();
        guide.Tap("开始化魂");
        guide.ExpectMessage("化魂成功");
        guide.Expect(Client.Me.CommonSoulStuff.Amount > powder);
    }

    static void UsePotionsFromTheBag(Guide guide)
    {
        var pupil = Client.Me.GetMyHero(8031001)!;
        guide.BackToCity();
        guide.Tap("bag");
        guide.Tap(guide.Cell<ItemPackageGrid>(cell => cell.info?.Data.ItemType == ItemType.ExpPotion));
        guide.Tap("使用");
        guide.Picture("LevelUpList");
        guide.Tap("升级", within: guide.Cell<HeroLvUpItem>(cell => cell.data.info == pupil));
        // One potion need not raise the level, so gained experience is enough.
        guide.Expect(() => pupil.Level.Exp > 0);
    }

    /// <summary>The last potion before the level cap would be lost for the most part, so the player is asked.</summary>
    static void WasteExperience(Guide guide)
    {
        var cap = Client.Me.MaxHeroLevel;
        guide.OnServer(player =>
        {
            // One point short of the cap's threshold: if that were 1000, the hero would have 999,
            // and all but one point of a potion would be lost.
            var hero = player.Hero(Twin);
            (hero["Level"], hero["Exp"]) = (cap, Client.Hero.LevelExp[cap] - 1);
        });
        guide.Tap("hero");
        guide.Tap(guide.Cell<HeroListItem>(cell => cell.data.ID == Twin));
        guide.Tap("升级");
        // Takes the last potion the player owns. The pattern also passes over buttons without
        // data.
        guide.Tap(guide.Expect<CharacterLvUpDialog>().useExpPotion.FindLast(button => button.data is { NowAmount: > 0 }));
        guide.Tap("升级");
        guide.ExpectMessage("会浪费");
        guide.Tap("确定");
        guide.Expect(() => Hero.Level.IsMaxExp);
    }
}
