/*
 * Draws what the member rows have in common; subclasses override SetItemData, call it first and
 * then add their own text.
 */
namespace GameUI;

/// <summary>A member with the badge of their duty.</summary>
public abstract class GuildMemberRow : ListCell<GuildPlayer>
{
    public CommonPlayerIcon playerIcon;
    public SceneObject goMaster;
    public SceneObject goElder;
    public SceneObject goMember;

    public override void RefreshData() => SetItemData();

    public virtual void SetItemData()
    {
        Object.Name = info.PlayerID;
        playerIcon.SetData(info);
        // The badges test for equality, not rank, so a TempMaster lights none of the three.
        goMaster.Active = info.Duty == GuildDuty.Master;
        goElder.Active = info.Duty == GuildDuty.Elder;
        goMember.Active = info.Duty == GuildDuty.Member;
    }
}
