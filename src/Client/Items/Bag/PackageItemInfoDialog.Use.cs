/*
 * Decides what the use button does for each kind of item and carries it out. UseOf returns an
 * action without running it, so limits, amounts and free slots are checked at the click. FuncOf
 * names the function behind the target screen; its cases mirror those in UseOf, so a kind that
 * moves to another screen must change in both. Actions either spend the item through UseOne or
 * open a screen, often on the first hero that ShowFirstHero finds suitable.
 */
namespace GameUI;

// Some items are used up on the spot. For the others, the use button leads to the screen where they are spent.
public sealed partial class PackageItemInfoDialog
{
    /// <summary>
    /// The tip in CallHero spells this number out, so change both together.
    /// </summary>
    const int StonesPerHero = 30;
    /// <summary>
    /// Free equipment slots that OpenSet asks for before it uses the item.
    /// </summary>
    const int PiecesPerSet = 6;
    /// <summary>
    /// Story items have consecutive IDs from here: 60175 is slot 0 and 60180 is slot 5.
    /// </summary>
    const int FirstStoryItem = 60175;
    const int StorySlots = 6;

    /// <summary>The fragment that raises any skill up to <see cref="CommonFragmentRating"/>.</summary>
    const int CommonFragment = 8020000;
    const int CommonFragmentRating = 3;

    /// <summary>
    /// These four are page numbers for CharacterBoard.Show and must match its pages.
    /// </summary>
    const int SkillPage = 1;
    const int MeridianPage = 2;
    const int RatingPage = 3;
    const int TalentPage = 4;

    /// <summary>What the use button does, or null for the kinds that have none.</summary>
    internal static Action? UseOf(GridBagItemInfo room) => room.Data.ItemType switch
    {
        ItemType.StaminaPotion => () => UseStaminaPotion(room),
        ItemType.SkillPotion => () => UseSkillPotion(room),
        ItemType.AgentiaItem => () => UseOne(room, "药效上来了，浑身是劲！"),
        ItemType.RewardBox or ItemType.SilkBag or ItemType.RewardEquipBox => () => OpenBoxes(room),
        ItemType.DefinedRewardEquipBox => () => OpenSet(room),
        ItemType.EquipTridhatuIron => () => Client.Equip.UseEquipIron(room.Data.ID, 1, null),
        ItemType.AltarExchangeTicket when !HomeChestFieldInfo.Takes(room.Data) => ChestBoard.Show,
        ItemType.AltarExchangeTicket or ItemType.ChestKey => ShowAdmireStar,
        ItemType.GoldTrumept => () => ShowTrumpets(TrumpetMsgType.Gold_Trumepet),
        ItemType.SilveryTrumept => () => ShowTrumpets(TrumpetMsgType.Silvery_Trumepet),
        ItemType.SweepTicket => ShowAdventure,
        ItemType.EquipGemItem or ItemType.EquipTrepaItem => () => EquipBoard.Show(1),
        ItemType.EquipMat or ItemType.EquipBuildItem => () => EquipBoard.Show(2),
        ItemType.IntensifyMat or ItemType.EquipIntensifyItem => () => EquipBoard.Show(3),
        ItemType.ExpPotion => () => ShowLevelUp(room.BagItemInfo),
        ItemType.SoulStone => () => CallHero(room.BagItemInfo),
        ItemType.HeroFuseStone => () => ShowHeroList(3),
        ItemType.TalentLock or ItemType.SoulStuff => SelectHeroShowTalent,
        ItemType.CommonStone => SelectHeroShowSoul,
        ItemType.BreakItem => SelectHeroShowBreakRate,
        ItemType.StoryItem => () => SelectHeroShowHistory(room.Data),
        ItemType.SkillFragment => () => SelectHeroShowSkill(room.Data),
        _ => null,
    };

    /// <summary>The function of the screen where items of this kind are spent, or null for those that can be used from the start.</summary>
    static SystemFunc? FuncOf(ItemData item) => item.ItemType switch
    {
        ItemType.AltarExchangeTicket when !HomeChestFieldInfo.Takes(item) => Client.Chest.GetFunc(),
        ItemType.AltarExchangeTicket or ItemType.ChestKey => Client.Home.GetFunc(),
        ItemType.GoldTrumept or ItemType.SilveryTrumept => Client.Chat.GetFunc(),
        ItemType.EquipGemItem or ItemType.EquipTrepaItem => Client.Equip.GetInlayFunc(),
        ItemType.EquipMat or ItemType.EquipBuildItem => Client.Equip.GetBuildFunc(),
        ItemType.IntensifyMat or ItemType.EquipIntensifyItem => Client.Equip.GetIntensifyFunc(),
        ItemType.TalentLock or ItemType.SoulStuff => Client.Hero.GetTalentFunc,
        ItemType.CommonStone => Client.Hero.GetMeridianFunc,
        ItemType.BreakItem => Client.Hero.GetRatingFunc,
        ItemType.StoryItem or ItemType.SkillFragment => Client.Hero.GetSkillFunc,
        _ => null,
    };

    /// <param name="successTip">When it is given, a success also closes the dialog.</param>
    static void UseOne(GridBagItemInfo room, string? successTip = null) => room.BagItemInfo.Use(1, [], success =>
    {
        // A failed use leaves the dialog open and the grid as it was.
        if (!success)
            return;
        PackageBoard.Refresh();
        // Boxes are opened without a tip, so their dialog stays open after a success.
        if (successTip == null)
            return;
        UI.Dialog.CloseDialog(ThisInfo.Type);
        TextTip.Show(successTip);
    });

    static void UseStaminaPotion(GridBagItemInfo room)
    {
        // The limit is tested before the amount, so a player with full stamina gets that tip even
        // with no potion left.
        if (Client.Me.Stamina.IsReachLimit)
            TextTip.Show("您的活力已到达上限了哦，先消耗掉一些吧！");
        else if (room.Amount >= 1)
            UseOne(room, "似乎又活力满满啦！");
        else
            TextTip.Show("食物不够啦！");
    }

    static void UseSkillPotion(GridBagItemInfo room)
    {
        // SkillPoint must be loaded by now; a null would throw at the next line.
        var points = Client.Hero.SkillPoint!;
        if (points.IsReachLimit)
            TextTip.Show("您的技能点已到达上限了哦，先消耗掉一些吧");
        else if (points.GetBuyState() == SkillPointBuyState.WillOverflow)
            TextTip.Show("剩余技能点过多，待会再来使用吧");
        else
            UseOne(room, "使用成功啦");
    }

    static void OpenBoxes(GridBagItemInfo room)
    {
        // Several boxes go to a dialog of their own. A single one is used at once, and only a
        // RewardEquipBox first needs a free slot for one piece; the other kinds skip that check.
        if (room.Amount > 1)
            UsePackageItemDialog.Show(room.Data, room.Amount);
        else if (room.Data.ItemType != ItemType.RewardEquipBox || RoomCheck.FitsPieces(1))
            UseOne(room);
    }

    static void OpenSet(GridBagItemInfo room)
    {
        // Without enough slots nothing is used.
        if (RoomCheck.FitsPieces(PiecesPerSet))
            UseOne(room);
    }

    static void CallHero(BagItemInfo stones)
    {
        // Counts the whole stack and not the clicked room, because a stack may be split over
        // several rooms. With 29 stones the tip appears; 30 are enough.
        if (stones.Amount < StonesPerHero)
            TextTip.Show("精魄数量到达三十个才可召唤英雄哦!");
        else
        {
            ShowHeroList(1);
            HeroFieldGuideBoard.Show((stones.Data as SoulStone)?.Hero?.ID); // Heroes are called there; the way back leads to the list.
        }
    }

    /// <summary>
    /// Does nothing more when the home function is locked. The star is opened in the callback,
    /// which receives the board.
    /// </summary>
    static void ShowAdmireStar()
    {
        if (FuncLock.Pass(Client.Home.GetFunc(), isSilent: true))
            HomeBoard.ShowBuilding(Client.Home.GetAdmirStarFunc(), board => board.BtnAdmireStar());
    }

    static void ShowTrumpets(TrumpetMsgType type)
    {
        // The steps depend on each other: the chat must exist before its attachments can be shown,
        // and the trumpet panel is opened before a type is chosen in it.
        ChatBoard.Show(ChatBoard.WorldTab);
        if (!ChatBoard.instance)
            return;
        ChatBoard.instance.ChatInputFiled.BtnShowAttach();
        // The search includes hidden objects, so the panel is found even if it is not active.
        var panel = ChatBoard.instance.Object.GetBelow<ChatAttachInputPanel>(hidden: true)!;
        panel.OnClickTrumpet(true);
        panel.trumpetSetting.Choose(type);
    }

    static void ShowAdventure() => AdventurePlayBoard.Show();

    static void ShowLevelUp(BagItemInfo potions) => HeroLvUpDialog.Show(potions);

    static void ShowHeroList(int page) => HeroListBoard.Show(page);

    public static void SelectHeroShowTalent()
    {
        var heroes = Client.Me.GetMyHeros();
        // Prefers a hero who still has talents to raise, but falls back to the first hero when all
        // are at the maximum. ShowFirstHero would show a tip instead. With no heroes at all,
        // nothing opens.
        var learner = heroes.Find(hero => !hero.IsTalentAllMax());
        if ((learner ?? heroes.FirstOrDefault()) is not { } shown)
            return;
        Log.Info(learner != null ? "有英雄没有满级" : "全部英雄满级");
        CharacterBoard.Show(shown, TalentPage, false);
    }

    /// <summary>
    /// A hero without a Meridian fails the pattern and is passed over.
    /// </summary>
    public static void SelectHeroShowSoul() => ShowFirstHero(MeridianPage, hero => hero.Meridian is { IsMaxMeridianRank: false });

    public static void SelectHeroShowBreakRate() => ShowFirstHero(RatingPage, hero => !hero.Rating.IsMaxRating);

    public static void SelectHeroShowHistory(ItemData page)
    {
        // 60177 gives slot 2. An ID below the first or past the last slot, such as 60181, does
        // nothing.
        if (page.ID - FirstStoryItem is >= 0 and < StorySlots and var slot)
            SelectOneHero(slot);
    }

    /// <summary>
    /// ElementAtOrDefault keeps a hero with fewer entries than the index from causing an exception.
    /// </summary>
    public static void SelectOneHero(int index) => ShowFirstHero(SkillPage, hero => hero.Historys.ElementAtOrDefault(index) is { Equiped: false });

    /// <summary>
    /// The common fragment is matched by the skill's rating; any other fragment names its one skill
    /// in ItemParam.
    /// </summary>
    public static void SelectHeroShowSkill(ItemData fragment) => ShowFirstHero(SkillPage, hero => hero.Skills.Any(
        skill => fragment.ID == CommonFragment ? skill.Rating <= CommonFragmentRating : skill.Data.ID == fragment.ItemParam));

    /// <summary>
    /// Takes the first match in the order of GetMyHeros. It only opens the page and spends nothing;
    /// with no match the player gets a tip.
    /// </summary>
    static void ShowFirstHero(int page, Predicate<HeroInfo> canUse)
    {
        if (Client.Me.GetMyHeros().Find(canUse) is { } hero)
            CharacterBoard.Show(hero, page, false);
        else
            TextTip.Show("暂无可使用的英雄");
    }
}
