namespace GameUI;

/// <summary>The stars on the hero board. A tap tells why the hero can't gain another one.</summary>
public class HeroDevelopButton : Component, IPointerClick
{
    public SceneObject? redPoint;

    NotifyMark? followed;
    bool hasMaterials;

    /// <summary>Lets the red dot follow the hero's star-up mark, which knows of the stones alone, as long as there are materials too.</summary>
    public void SetRedPiont(HeroInfo? hero)
    {
        if (hero == null)
            return;
        StopFollowing();
        hasMaterials = hero.Rank.HasMaterials;
        followed = hero.Rank.NotifyMark;
        if (followed != null)
            followed.OnChange += FollowMark;
        else
            IsRedPointShow(false);
    }

    void FollowMark(bool isLit) => IsRedPointShow(isLit && hasMaterials);

    public void IsRedPointShow(bool shown)
    {
        if (redPoint)
            redPoint.Active = shown;
    }

    protected override void OnDisabled() => StopFollowing();

    void StopFollowing()
    {
        if (followed != null)
            followed.OnChange -= FollowMark;
        followed = null;
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        var hero = CharacterBoard.ShowHeroInfo;
        if (!hero.IsUnlocked)
            TextTip.Show("该英雄还未被召唤");
        else if (hero.Rank.IsMaxRank)
            TextTip.Show("已进化至最高星级，无法进化");
        else if (hero.Rank.GetUpgradeState() == HeroRankUpgradeState.SoulStoneNotFull)
            TextTip.Show("精魄未注入满，无法进化");
    }
}
