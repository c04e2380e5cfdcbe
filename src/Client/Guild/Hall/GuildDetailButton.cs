namespace GameUI;

/// <summary>Marks a building of the guild that is not open yet.</summary>
public sealed class GuildDetailButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => TextTip.Show("功能暂未开放");
}
