namespace GameUI;

/// <summary>The player's own portrait; a click opens the profile.</summary>
public sealed class PlayerInfoButton : Component, IPointerClick
{
    public CommonPlayerIcon PlayerIcon;

    protected override void OnEnabled() => PlayerIcon.SetData(Client.Me);
    public void OnPointerClick(PointerEvent e) => PlayerInfoDialog.Show();
}
