namespace GameUI;

/// <summary>What a hero's next star costs, and the other heroes that can gain one.</summary>
public class HeroFuseDialog : DialogUI<HeroFuseDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_HeroFuse, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Character/Character/HeroFuseDialog"])
    {
        IsNotCloseClear = true,
    };

    /// <summary>The hero with the new star, as it is now, and as the picture of its material.</summary>
    public CommonHeroIconBase iconShowHero, iconBaseHero, iconHeroMat;
    public CommonItemIcon itemFuseStone;
    public CommonItemIcon itemGold;
    public Text txtHeroCount;
    public Text txtItemCount;
    public Text txtGoldCount;
    public HeroGrowth growth;
    public SceneObject goRedPoint;

    /// <summary>Lets the player choose heroes as material. The first stars need none.</summary>
    public SceneObject goHeroMat;
    public LoopListContent loopListMat;
    public SceneObject goEmpty;
    public Button btnRank;

    /// <summary>The highlights of the career tabs.</summary>
    public List<SceneObject> goSelecteds = [];

    /// <summary>The chooser changes the two lists, also when both dialogs have been made anew after a fight.</summary>
    static readonly Purpose<(HeroInfo Hero, List<HeroInfo> Heroes, List<ItemAmount> Bundles)> choice = new(default);

    static List<HeroInfo> heroMats => choice.Value.Heroes;
    static List<ItemAmount> itemMats => choice.Value.Bundles;

    public HeroInfo chooseHero => choice.Value.Hero;

    /// <summary>The hero who was to gain a star on a level of the way back.</summary>
    internal static HeroInfo? ChoiceOf(UIStack level) => choice.Of(level).Hero;

    HeroRankData Needs => chooseHero.Rank.Data;
    ItemData FuseStone => chooseHero.Data.Data.GetHeroFuseItem!;
    int ChosenCount => heroMats.Count + itemMats.Count;

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnGoldChange, EventEnum.Player_GoldChange);

    public static void Show(HeroInfo info) => UI.Dialog.ShowUI<HeroFuseDialog>(ThisInfo, () => Choose(info), dialog => dialog.ShowChoice(true));

    static void Choose(HeroInfo info) => choice.Value = (info, [], []);

    /// <summary>Drops the materials chosen so far.</summary>
    public void SetData(HeroInfo info, bool isRefreshList)
    {
        Choose(info);
        ShowChoice(isRefreshList);
    }

    void ShowChoice(bool isRefreshList)
    {
        var info = chooseHero;
        iconBaseHero.SetData(info);
        iconHeroMat.SetData(info);
        iconShowHero.SetData(info);
        iconShowHero.SetStars(info.Rank + 1);
        growth.Show(info, 0, 1);
        goRedPoint.Active = Needs.NeedHeroCount > 0 && Client.Hero.GetCanFuseList(info).Count >= Needs.NeedHeroCount;
        goHeroMat.Active = Needs.NeedHeroCount > 0;

        // The texts below the icons tell the amounts in full.
        itemFuseStone.SetItemIconData(FuseStone, null, "");
        itemGold.SetItemIconData(Client.Item.FindItemByType(ItemType.RewardGold), null, "");
        ShowCounts();
        if (isRefreshList)
            SetHeroList(0);
    }

    public override void ResumeUI()
    {
        base.ResumeUI();

        // They may have been dismantled, raised or spent on the way to more materials.
        var heroes = Client.Hero.GetCanFuseList(chooseHero);
        var bundles = Client.Hero.GetFuseSoulStoneList(chooseHero);
        heroMats.RemoveAll(hero => !heroes.Contains(hero));
        itemMats.RemoveAll(bundle => !bundles.Contains(bundle));
        ShowCounts();
    }

    void OnGoldChange(EventEnum type, object[] args)
    {
        ShowCounts();
        loopListMat.RefreshItemData(); // Each hero's progress counts the gold.
    }

    void ShowCounts()
    {
        var gold = Client.Me.Gold.NowValue;
        Show(txtHeroCount, $"{ChosenCount}/{Needs.NeedHeroCount}", ChosenCount >= Needs.NeedHeroCount);
        Show(txtItemCount, $"{FuseStone.NowAmount}/{Needs.FuseItemAmount}", FuseStone.NowAmount >= Needs.FuseItemAmount);
        Show(txtGoldCount, $"{CommonUtil.AmountText(gold)}/{CommonUtil.AmountText(Needs.UpgradeGold)}", gold >= Needs.UpgradeGold);

        static void Show(Text label, string text, bool isEnough) => label.Value = isEnough ? text : Colored.DarkRed(text);
    }

    /// <param name="careerType">0 for all careers.</param>
    public void SetHeroList(int careerType)
    {
        var tab = careerType == (int)SelectCareerType.PArmor ? 3 : careerType;
        for (var i = 0; i < goSelecteds.Count; i++)
            goSelecteds[i].Active = i == tab;

        // Careers of one name share a tab.
        var name = Client.Hero.GetCareer(careerType)?.Name;
        var heroes = Client.Hero.GetFuseList().FindAll(hero => name == null || hero.Data.Data.Career.Name == name);
        goEmpty.Active = heroes.Count == 0;
        loopListMat.setData(heroes);
    }

    public void BtnSelect(SelectCareer careerType) => SetHeroList((int)careerType.CareerType);
    public void BtnShowFuseRuleDialog() => CommonRuleDialog.Show(Client.Hero.GetUpRankFunc!);

    public void ChooseHero(HeroInfo info)
    {
        SetData(info, false);
        loopListMat.RefreshItemData();
    }

    public void BtnChooseHeroMat()
    {
        ChooseHeroFuseDialog.Show(heroMats, itemMats, chooseHero);
        goRedPoint.Active = false;
    }

    public void BtnRank()
    {
        var hero = chooseHero;
        if (ChosenCount < Needs.NeedHeroCount)
            TextTip.Show("材料英雄数量不足");
        else if (heroMats.Exists(material => material.IsWorking || material.IsInHook))
            TextTip.Show("材料英雄正在战斗或挂机中...");
        else if (heroMats.Select(ModHero.GetDefuseRefusal).FirstOrDefault(reason => reason != null) is { } refusal)
            TextTip.Show(refusal);
        else if (FuseStone.NowAmount < Needs.FuseItemAmount)
            TextTip.Show($"{Colored.DarkRed(FuseStone.Name)} 数量不足");
        else if (Client.Me.Gold.NowValue < Needs.UpgradeGold)
            UI.Interface.ShowNoGoldTip("金币不足，是否使用万宝窟？");
        else
            hero.Rank.UpRank(heroMats, (success, before, after) => OnRanked(success, hero, before, after), OnReturned);
    }

    static void OnRanked(bool success, HeroInfo hero, HeroRankState? before, HeroRankState? after)
    {
        if (!success)
            return;
        CharacterBoard.ShowHeroInfo = hero;
        CharacterBoard.ShowHeroOldRank = before;
        CharacterBoard.ShowHeroNewRank = after;
        CharacterBoard.ForgetDialogsOfLostHeroes();
        UI.Dialog.CloseDialog(UIType.Dialog_HeroFuse);
        CharacterBoard.instance?.SetData();
        RankUpDialog.Show(hero, before!, after!);
    }

    static void OnReturned(bool success, List<RewardItemInfo>? items, List<EquipInfo>? equips)
    {
        if (success && items!.Count + equips!.Count > 0)
            GetItemDialog.Show("升星返还获得", items, equips, null, true);
    }
}
