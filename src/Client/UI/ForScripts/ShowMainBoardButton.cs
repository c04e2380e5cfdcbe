namespace GameUI;

/// <summary>A click leads back to the city.</summary>
public sealed class ShowMainBoardButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => MainUI.Show();
}
