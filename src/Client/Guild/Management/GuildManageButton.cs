namespace GameUI;

/// <summary>Opens the management menu. The request mark is lit for officers only.</summary>
public sealed class GuildManageButton : Component, IPointerClick
{
    public SceneObject redPoint;

    protected override void OnEnabled() => Client.Guild.NewRequestMark.OnChange += SetRedPoint;
    protected override void OnDisabled() => Client.Guild.NewRequestMark.OnChange -= SetRedPoint;

    public void SetRedPoint(bool isShow) => redPoint.Active = isShow;

    public void OnPointerClick(PointerEvent e)
    {
        if (UI.Dialog.CurrentMenu != UIType.Menu_GuildManager)
            GuildManageBoard.Show();
    }
}
