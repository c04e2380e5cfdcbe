namespace GameUI;

/// <summary>Leads from a defeat to a screen where the player can grow stronger.</summary>
public sealed class DefeatGuide : Component, IPointerClick
{
    public string strGotoViewName = "", strGotoViewArgs = "";
    public Image Icon;
    public Text labName;
    public Text labDescription;

    /// <summary>Fills the buttons with the open guides in random order, and only then with one that can't help.</summary>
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
        guides = [.. guides.OrderBy(IsUseless)];
        for (var i = 0; i < gotoButtons.Length && i < count; i++)
            gotoButtons[i].SetData(guides[i]);
    }

    /// <summary>Whether the guide would raise levels or stars, and nobody in the team can gain one now.</summary>
    static bool IsUseless(GuideData guide) => Client.Game.GameInfo.Team is { } team && guide.GotoViewName switch
    {
        "HeroLevel" => !team.Heros.Exists(hero => hero is { Level.IsMaxLevel: false }),
        "HeroStars" => !team.Heros.Exists(hero => hero is { CanFuse: true, GetFuseProgress: 1 }),
        _ => false,
    };

    public void SetData(GuideData guide)
    {
        (strGotoViewName, strGotoViewArgs) = (guide.GotoViewName, guide.GotoViewArgs);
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
        if (strGotoViewName != "" && !GoToTable.Open(strGotoViewName, strGotoViewArgs))
            Log.Error("NotFindTypeOf" + strGotoViewName);
    }
}
