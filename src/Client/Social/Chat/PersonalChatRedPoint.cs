namespace GameUI;

/// <summary>Shows an image while any private conversation has unread messages.</summary>
public sealed class PersonalChatRedPoint : Component
{
    public Image sprRedPoint;

    NotifyMark mark;

    protected override void OnEnabled()
    {
        mark = Client.Chat.PrivateChat.NotifyMark;
        mark.OnChange += SetRedPoint;
    }

    protected override void OnDisabled() => mark.OnChange -= SetRedPoint;

    public void SetRedPoint(bool isShow) => sprRedPoint.Color = sprRedPoint.Color.WithAlpha(isShow ? 1 : 0);
}
