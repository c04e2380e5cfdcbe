namespace GameUI;

/// <summary>A tap on a sender's avatar opens the player card. The message goes along for a report.</summary>
public sealed class ChatPlayerInfoButton : Component, IPointerClick
{
    public CommonPlayerIcon icon;
    public Text txtMessage;

    public void OnPointerClick(PointerEvent e) => ChatPlayerInfoDialog.Show(icon.info!, txtMessage.Value);
}
