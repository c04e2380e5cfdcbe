namespace GameClient;

/// <summary>An avatar that an item grants, or the portrait of a hero.</summary>
public sealed class PlayerHeadIconInfo : ProfileEntry
{
    readonly int heroID;

    public PlayerHeadIconInfo(ItemData item) : base(item.Icon.Content, item.Icon.Content.ID, item) => Type = HeadIconType.ItemIcon;

    public PlayerHeadIconInfo(int heroID, int iconID) : base(Client.Icon[iconID], iconID, null)
    {
        this.heroID = heroID;
        Type = HeadIconType.HeroIcon;
        HadState = CanUse();
    }

    public HeadIconType Type { get; }

    /// <summary>True once the player has been found to own the portrait's hero.</summary>
    public bool HadState { get; private set; }

    public override bool CanUse()
    {
        if (Type == HeadIconType.ItemIcon)
            return base.CanUse();
        var isOwned = Client.Me.GetMyHerosBy(heroID).Any(hero => hero.Data.Data.Icon.Content.ID == ID);
        HadState |= isOwned;
        return isOwned;
    }

    public override string UnlockTip() => Type == HeadIconType.HeroIcon ? "需要拥有该英雄" : base.UnlockTip();
}
