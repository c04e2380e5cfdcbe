namespace GameUI;

/// <summary>A hero whom a combo needs, grey while the player does not own one. A tap tells where to get the hero.</summary>
public sealed class HeroComboSkillIconItem : Component, IPointerClick
{
    public Image imgIcon;
    public Image imgFrame;
    public Text txtName;
    public SceneObject? goStarPos;

    readonly RankStars stars = new();
    List<HeroData>? data;

    /// <param name="heroes">All catalogue entries of one kind of hero; null or empty hides the icon.</param>
    public void SetData(List<HeroData>? heroes)
    {
        data = heroes;
        Object.Active = heroes is [_, ..];
        if (heroes is not [{ Data: var kind }, ..])
            return;
        imgIcon.Sprite = AtlasManager.GetSprite(kind.Icon.Content);
        imgFrame.Sprite = CommonHeroIconBase.GradeFrame(kind);
        txtName.Value = kind.Name;
        stars.Show(goStarPos, kind.InitRank);
        var isMissing = heroes.TrueForAll(hero => hero.MyInfo == null);
        foreach (var widget in Object.GetAllBelow<Widget>(hidden: true))
            PlaxoGrey.SetGreyMaterail(widget, isMissing);
    }

    public void OnPointerClick(PointerEvent e) => ItemInfoTipDialog.Show(Client.Item[data![0].Data.ID]);
}
