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

    /// <summary>Fills the buttons with the open guides in random order, without those that can't help now unless none can.</summary>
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
            guides.RemoveAll(guide => !CanHelp(guide));
        guides = [.. guides.OrderBy(LeadsToBosses)]; // They take time, so what helps at once comes first.
        foreach (var (i, button) in gotoButtons.Index())
        {
            button.Object.Active = i < guides.Count;
            if (i < guides.Count)
                button.SetData(guides[i]);
        }
    }

    static bool LeadsToBosses(GuideData guide) => guide.GotoViewName == "AdventureWorldBoard";

    static bool CanHelp(GuideData guide) =>
        LeadsToBosses(guide) ? Client.Me.AdventureValue.NowValue > 0
        : guide.GotoViewName == "AltarBoard" ? Client.Altar.GetAllAltars().Exists(altar => altar.CanFreeCall || altar.CanCall_1)
        : !GoToTable.IsHeroPage(guide.GotoViewName) || FindHero(guide) != null;

    /// <summary>A trial has dismissed its team by now; then the campaign's team counts.</summary>
    static HeroInfo? FindHero(GuideData guide) =>
        GoToTable.FindGrowing((Client.Game.GameInfo.Team is { ActualCount: > 0 } team ? team : Client.Campaign.Team).Heros, guide.GotoViewName);

    public void SetData(GuideData guide)
    {
        (strGotoViewName, strGotoViewArgs) = (guide.GotoViewName, guide.GotoViewArgs);
        hero = FindHero(guide);
        labName.Value = guide.Name;
        labDescription.Value = guide.Description;
        Icon.Sprite = AtlasManager.GetSprite(guide.Icon);
    }

    /// <summary>The campaign goes on behind the screen; other fights are left first.</summary>
    public void OnPointerClick(PointerEvent e)
    {
        if (Client.Game.Mode == GameMode.Campaign)
            Guide();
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
