/*
 * Binds a list cell to a FightHeroData and turns presses on it into changes of the team that
 * FightPrepareBoard edits. A tap goes through OnPointerClick to Join or to the board's
 * MemberButton; a long press, timed in OnFrame, lifts an icon through CreatIcon. The entry, not
 * the cell, holds the selection and the icon, because a cell can be given another entry. OnFrame
 * also clears the selection once the icon is gone.
 */
namespace GameUI;

/// <summary>A hero in the formation board's list. A tap adds or removes the hero. Where the player chooses the slots, a long press starts a drag.</summary>
public sealed class FightHeroItem : BaseLoopListItem, IPointerClick, IPointerDown, IPointerUp
{
    const string FallenTip = "该英雄已阵亡，请选择其他英雄！";

    public CommonHeroIconBase heroIcon;
    public SceneObject selected;
    public SceneObject goDied;
    public Group groHeroItem;

    /// <summary>Seconds until a press starts a drag.</summary>
    public float onPressTimeMin = .5f;

    FightHeroData? data;
    bool isOnPress;
    /// <summary>
    /// Seconds that the press has lasted; -1 before the first press and after a long press has had
    /// its effect.
    /// </summary>
    float onPressTime = -1;

    static FightPrepareBoard Board => FightPrepareBoard.instance!;

    public bool CanFight => !selected.Active && !goDied.Active;

    /// <summary>The icon of this cell's hero follows the pointer.</summary>
    public bool IsDragging => data != null && data.flyIcon && data.flyIcon == Board.movingIcon;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        if (obj is FightHeroData entry)
            SetHeroItemData(entry);
    }

    public override void RefreshData()
    {
        if (data != null)
            SetHeroItemData(data);
    }

    public void SetHeroItemData(FightHeroData data)
    {
        // The old entry may already stand in another cell, so its link is cleared only if it still
        // points to this one.
        if (this.data?.listGO == Object)
            this.data.listGO = null;
        this.data = data;
        var hero = data.heroInfo;
        var isConquest = FightPrepareBoard.FightClass == FightPrepareClass.Conquest;
        heroIcon.SetData(hero);
        heroIcon.MarkBusy(hero.IsWorking || IsNeededInCampaign(hero));
        if (isConquest)
            heroIcon.SetHP(hero.ConquestLife);
        goDied.Active = FightPrepareBoard.IsFallen(hero);
        data.listGO = Object;
        selected.Active = data.isSelect;
        Object.Name = $"{hero.Data.ID}";
        // CanFight reads goDied and selected, so the tag comes after both are set.
        Object.Tag = CanFight && !hero.IsWorking && !IsNeededInCampaign(hero) && Board.HasFreeSlot ? "first" : "";
    }

    static bool IsNeededInCampaign(HeroInfo hero) => FightPrepareBoard.FightClass == FightPrepareClass.ImmortalTask && hero.IsInHook;

    public void OnPointerDown(PointerEvent e)
    {
        // No drag starts for a hero who is already chosen, nor in a team that arranges itself,
        // where the player can't pick the slot.
        if (data is not { isSelect: false } || Board.TeamInfo.AutoArrange)
            return;
        isOnPress = true;
        onPressTime = 0;
    }

    /// <summary>Who lifts a hero and lets go on the spot has only tapped slowly.</summary>
    public void OnPointerUp(PointerEvent e)
    {
        isOnPress = false;
        if (!IsDragging || e.Dragged || Pointers.IsStray)
            return;
        // The lifted icon goes and the selection is undone first, because OnPointerClick would
        // take a selected hero as one to remove. The click then adds him by the team's own rule.
        data!.flyIcon!.Object.DestroyNow();
        Select(false);
        OnPointerClick(e);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (data == null)
            return;
        var hero = data.heroInfo;
        if (goDied.Active)
        {
            TextTip.Show(FallenTip);
        }
        else if (IsNeededInCampaign(hero))
        {
            TextTip.Show("英雄当前在主线战斗中");
        }
        else if (hero.IsWorking)
        {
            TextTip.Show("英雄当前在勤务殿任务中");
        }
        else if (data.isSelect)
        {
            Select(false);
            Board.MemberButton(hero);
        }
        else
        {
            Join(hero);
        }
    }

    void Join(HeroInfo hero)
    {
        var index = Board.AutoAddTeamMember(hero);
        if (index < 0)
        {
            TextTip.Show(Client.Game.FrontHeroLimit(FightPrepareBoard.FightClass) > 0 ? "御类英雄上阵个数已满!" : "当前队伍已满!");
            Board.ShowTeamLight();
            return;
        }
        // The order matters: the other icons follow the team's sort and the slot is emptied, then
        // the new icon enters it. The other way round, this call would wipe the new icon from
        // flyIcons.
        Board.ResetPosByNewHero(index);
        CreatIcon(index);
    }

    /// <param name="index">The slot that the icon flies to; with -1 it follows the pointer.</param>
    public void CreatIcon(int index)
    {
        Select(true);
        var icon = Board.MakeIcon(data!, Place.Position);
        if (index < 0)
        {
            // A lifted icon has no slot yet; the board's AddTeamMember enters movingIcon in
            // flyIcons when it places the hero.
            Board.movingIcon = icon;
            icon.FollowMouse();
            return;
        }
        Board.flyIcons[index] = icon;
        icon.SetIconParent(index, true);
    }

    void Select(bool isSelect) => selected.Active = data!.isSelect = isSelect;

    protected override void OnFrame()
    {
        if (data == null)
            return;
        // The icon can be destroyed from outside the row, so the row looks in each frame whether
        // it is still there.
        if (!data.flyIcon && data.isSelect)
            Select(false);
        // While the icon is in the moving layer, the row takes no hits, so a tap can't start on a
        // hero in flight.
        groHeroItem.TakesHits = !data.flyIcon || data.flyIcon.Place.Parent != Board.moveParent;
        CheckLongPress();
    }

    void CheckLongPress()
    {
        if (!isOnPress || onPressTime < 0)
            return;
        onPressTime += Time.RealDelta;
        if (onPressTime <= onPressTimeMin)
            return;
        // Ends the timing, so that a press that goes on neither lifts a second icon nor repeats
        // the tip.
        onPressTime = -1;
        if (goDied.Active)
        {
            TextTip.Show(FallenTip);
            return;
        }
        CreatIcon(-1);
    }
}
