namespace GameUI;

/// <summary>A slot of the formation board. A tap empties it; where the player arranges the team, heroes are dragged from and to it.</summary>
public sealed class TeamMemberButton : Component, IPointerClick, IDragStart, IDrop
{
    /// <summary>The slot. With -1 this is an area where a dropped hero takes the first empty slot.</summary>
    public int index;

    static FightPrepareBoard Board => FightPrepareBoard.instance!;

    bool IsSlot => index >= 0 && index < Board.TeamInfo.HerosLimit;

    public void OnPointerClick(PointerEvent e)
    {
        if (IsSlot)
            Board.MemberButton(index);
    }

    public void OnDragStart(PointerEvent e)
    {
        if (!IsSlot || Board.TeamInfo.AutoArrange || Board.flyIcons[index] is var icon && !icon)
            return;
        Board.movingIcon = icon;
        icon.FollowMouse();
        Board.flyIcons[index] = null;
        Board.RemoveTeamMember(index);
    }

    public void OnDrop(PointerEvent e)
    {
        var icon = Board.movingIcon;
        if (Board.TeamInfo.AutoArrange || !icon)
            return;
        var target = index < 0 ? Board.AutoAddTeamMember(icon.data.heroInfo) : index;
        if (target < 0)
            return;
        Board.AddTeamMember(target, icon.data.heroInfo);
        icon.SetIconParent(target, true);
        Board.movingIcon = null;
    }
}
