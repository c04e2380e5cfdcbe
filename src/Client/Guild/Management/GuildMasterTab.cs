namespace GameUI;

/// <summary>A tab of the management menu that only the master may open.</summary>
public abstract class GuildMasterTab : TextToggle
{
    public override void OnPointerClick(PointerEvent e)
    {
        if (Client.Me.Guild?.MyDuty == GuildDuty.Master)
            base.OnPointerClick(e);
        else
            TextTip.Show("需要更高权限");
    }
}
