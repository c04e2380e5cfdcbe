namespace GameUI;

/// <summary>Opens the privileges of the player's own VIP level.</summary>
public sealed class ShowVIPButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => DiamondDialog.Show(true, 0);
}
