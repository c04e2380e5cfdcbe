namespace GameUI;

/// <summary>Opens the recharge screen.</summary>
public sealed class AddDiamondButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => DiamondDialog.Show();
}
