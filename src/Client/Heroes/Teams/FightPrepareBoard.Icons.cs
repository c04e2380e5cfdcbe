namespace GameUI;

/// <summary>The icons that stand in the slots, and how they follow the team.</summary>
public sealed partial class FightPrepareBoard
{
    const int MostSlots = 9;
    const int LitSlots = 3;

    /// <summary>The layer above the board in which icons move.</summary>
    public RectPlace moveParent;

    /// <summary>The anchors of the slots, in slot order.</summary>
    public List<RectPlace> commonSelectPos = [];
    public List<TweenAlpha> teamLights = [];
    public ListItemName selectHero = ListItemName.FightFlyHeroIcon;

    /// <summary>For each slot, the icon that stands in it or flies to it.</summary>
    public readonly HeroIconFlyItem?[] flyIcons = new HeroIconFlyItem?[MostSlots];

    /// <summary>The icon that follows the pointer.</summary>
    public HeroIconFlyItem? movingIcon;

    /// <summary>An icon is in flight.</summary>
    public bool inMove;

    /// <summary>Makes the icon of a row's hero at a position in the world.</summary>
    public HeroIconFlyItem MakeIcon(FightHeroData row, Vector3 position)
    {
        var icon = UI.LoadMenuAsInstance(moveParent, selectHero.ToString()).Get<HeroIconFlyItem>()!;
        icon.Object.Name = selectHero.ToString();
        icon.Place.Position = position;
        icon.CheckIconData(row);
        return row.flyIcon = icon;
    }

    /// <summary>Every hero of the team gets an icon, also one who is not listed, so that the player can take him out.</summary>
    void PlaceIcons()
    {
        DestroyIcons();
        foreach (var (slot, anchor) in commonSelectPos.Index())
        {
            if (teaminfo.GetHero(slot) is not { } hero)
                continue;
            var icon = flyIcons[slot] = MakeIcon(new(hero), anchor.Position);
            icon.SetIconParent(slot, false);
            icon.Place.SetParent(anchor);
        }
    }

    void DestroyIcons()
    {
        foreach (var icon in Object.GetAllBelow<HeroIconFlyItem>(hidden: true))
            icon.Object.DestroyNow();
        Array.Clear(flyIcons);
        movingIcon = null;
    }

    /// <summary>Places the dragged hero in a slot. A hero who stands there takes the slot that the drag came from, or leaves.</summary>
    public void AddTeamMember(int index, HeroInfo hero)
    {
        if (teaminfo.GetHero(index) is { } occupant && flyIcons[index] is var icon && icon)
        {
            var from = movingIcon ? movingIcon.teamIndex : -1;
            if (from < 0)
            {
                icon.FlyOut();
            }
            else
            {
                teaminfo.SetHero(occupant, from);
                icon.SetIconParent(from, false);
                flyIcons[from] = icon;
            }
        }
        teaminfo.SetHero(hero, index);
        flyIcons[index] = movingIcon;
        isUnsaved = true;
        CheckTeamHeros();
    }

    /// <summary>Takes the hero of a slot out of the team, together with the icon.</summary>
    public void MemberButton(int index)
    {
        var icon = flyIcons[index];
        flyIcons[index] = null;
        if (icon)
            icon.FlyOut();
        else
            RemoveTeamMember(index);
        ResetPosAfterRemove(index);
    }

    public void MemberButton(HeroInfo hero)
    {
        if (Array.FindIndex(flyIcons, icon => icon && icon.data.heroInfo == hero) is >= 0 and var index)
            MemberButton(index);
    }

    /// <summary>Moves the icons behind a removed hero forward, as the team has moved its heroes.</summary>
    public void ResetPosAfterRemove(int index) => FollowTeam(index);

    /// <summary>Makes room for the icon of a new hero. The team's sort may have moved heroes on either side of the slot.</summary>
    public void ResetPosByNewHero(int index)
    {
        ResetHeroPos();
        flyIcons[index] = null;
    }

    public void ResetHeroPos() => FollowTeam(0);

    void FollowTeam(int firstSlot)
    {
        if (!teaminfo.AutoArrange)
            return;
        var icons = flyIcons[firstSlot..];
        Array.Clear(flyIcons, firstSlot, icons.Length);
        foreach (var icon in icons)
        {
            if (!icon)
                continue;
            var slot = teaminfo.Heros.IndexOf(icon.data.heroInfo);
            if (slot < 0)
                continue;
            flyIcons[slot] = icon;
            if (icon.teamIndex != slot)
                icon.SetIconParent(slot, true);
        }
    }

    /// <summary>Flashes every slot.</summary>
    public void ShowTeamLight() => teamLights.ForEach(Flash);

    /// <summary>Flashes one of the three front slots.</summary>
    public void ShowTeamLight(int index)
    {
        if (index is >= 0 and < LitSlots)
            Flash(teamLights[index]);
    }

    static void Flash(TweenAlpha light)
    {
        light.Reset();
        light.Play();
    }
}
