namespace GameUI;

/// <summary>Leads from a defeat to a screen where the player can grow stronger.</summary>
public sealed class DefeatGuide : Component, IPointerClick
{
    public string strGotoViewName = "", strGotoViewArgs = "";
    public Image Icon;
    public Text labName;
    public Text labDescription;

    /// <summary>Who of the defeated team can grow there.</summary>
    HeroInfo? hero;

    /// <summary>
    /// Fills the buttons with the open guides that can help now, in random order. An empty place in the team comes first, what only takes
    /// time comes last, and those that can't help are shown only when no other is left.
    /// </summary>
    public static void FillAtRandom(DefeatGuide[] gotoButtons)
    {
        var guides = Client.Guide.GuideList;
        var count = guides.Count;
        for (var i = 0; i < count && count > 1; i++)
        {
            var one = RandomStream.Looks.Range(0, count);
            var other = (one + RandomStream.Looks.Range(0, count)) % (count - 1);
            (guides[one], guides[other]) = (guides[other], guides[one]);
        }
        if (guides.Exists(CanHelp))
            guides = [.. guides.Where(CanHelp).OrderBy(guide => guide.GotoViewName switch
            {
                "FightPrepareBoard" => 0,
                "AdventureWorldBoard" or "AdventurePlayBoard" => 2,
                _ => 1,
            })];
        foreach (var (i, button) in gotoButtons.Index())
        {
            button.Object.Active = i < guides.Count;
            if (i < guides.Count)
                button.SetData(guides[i]);
        }
    }

    static bool CanHelp(GuideData guide) => guide.GotoViewName switch
    {
        "AdventurePlayBoard" => TimeToNextLevel > 0,
        "AdventureWorldBoard" => Client.Me.AdventureValue.NowValue >= Client.Me.AdventureValue.CostAmout,
        "AltarBoard" => Client.Altar.GetAllAltars().Exists(altar =>
            altar.CanFreeCall || altar.CanCall_1 && altar.Data.Currency.ItemType != ItemType.RewardGold),
        "FightPrepareBoard" => Client.Game.GameInfo.Team is { } team && DefeatBoard.FreePlaces(team) > 0,
        "EquipBoard" => Team.Any(hero => hero != null && Client.Equip.CanForgeFor(hero)),
        "UseSpeedUpDialog" => Client.Campaign.RemainSpeedUpTimes > 0 && Client.Item.FindItemByType(ItemType.SweepTicket)!.NowAmount > 0,
        var page => !GoToTable.IsHeroPage(page) || FindHero(guide) != null,
    };

    /// <summary>The seconds for which the idle fight goes on until the player's next level; 0 when there is none.</summary>
    static long TimeToNextLevel => Client.Me.Level is { IsMaxLevel: false, RestoreValue: > 0 } level
        ? (level.NowLevelMaxExp - level.NowLevelExp) * level.RestoreTime / level.RestoreValue
        : 0;

    static IEnumerable<HeroInfo?> Team => (Client.Game.GameInfo.Team ?? Client.Campaign.Team).Heros;

    static HeroInfo? FindHero(GuideData guide) => GoToTable.FindGrowing(Team, guide.GotoViewName);

    public void SetData(GuideData guide)
    {
        (strGotoViewName, strGotoViewArgs) = (guide.GotoViewName, guide.GotoViewArgs);
        hero = FindHero(guide);
        labName.Value = guide.Name;
        labDescription.Value = string.Format(guide.Description, CommonUtil.GetHoursAndMinutes(TimeToNextLevel), Client.Me.Level + 1);
        Icon.Sprite = AtlasManager.GetSprite(guide.Icon);
    }

    /// <summary>The campaign goes on behind the screen; other fights are left first, for the menu where their own team is set or for the city.</summary>
    public void OnPointerClick(PointerEvent e)
    {
        if (Client.Game.Mode == GameMode.Campaign)
            Guide();
        else if (strGotoViewName == "FightPrepareBoard")
            UI.Interface.ExitGame(UIBackType.Back);
        else
            UI.Interface.BackToMainToGuide(Guide);
    }

    public void Guide()
    {
        if (hero != null)
            GoToTable.OpenOn(hero, strGotoViewName);
        else if (strGotoViewName != "" && !GoToTable.Open(strGotoViewName, strGotoViewArgs))
            Log.Error("NotFindTypeOf" + strGotoViewName);
    }
}
