namespace GameUI;

/// <summary>A button for what is not open yet: it says so.</summary>
public sealed class FuncNotOpenTip : Component, IPointerClick
{
    public const string Text = "功能暂未开放";

    public void OnPointerClick(PointerEvent e) => TextTip.Show(Text);
}
