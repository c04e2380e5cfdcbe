namespace GameUI;

/// <summary>Leads from a defeat to a screen where the player can grow stronger.</summary>
public sealed class DefeatGuide : Component, IPointerClick
{
    public string strGotoViewName = "", strGotoViewArgs = "";
    public Image Icon;
    public Text labName;
    public Text labDescription;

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
