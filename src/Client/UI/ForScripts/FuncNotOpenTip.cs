namespace GameUI;

/// <summary>Tells the player on a click that the function is not open yet.</summary>
public sealed class FuncNotOpenTip : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => TextTip.Show("功能暂未开放");
}
