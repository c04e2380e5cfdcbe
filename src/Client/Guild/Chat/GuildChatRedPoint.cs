namespace GameUI;

/// <summary>Shows an image while the guild channel has unread messages.</summary>
public sealed class GuildChatRedPoint : Component
{
    public Image sprRedPoint;

    NotifyMark mark;

    protected override void OnEnabled()
    {
        mark = Client.Chat.GuildChat.NotifyMark;
        mark.OnChange += SetRedPoint;
    }

    protected override void OnDisabled() => mark.OnChange -= SetRedPoint;

    public void SetRedPoint(bool isShow) => sprRedPoint.Color = sprRedPoint.Color.WithAlpha(isShow ? 1 : 0);
}
