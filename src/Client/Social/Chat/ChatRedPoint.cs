namespace GameUI;

/// <summary>Shows an image while a chat channel has unread messages.</summary>
public abstract class ChatRedPoint : Component
{
    public Image sprRedPoint;

    NotifyMark mark;

    protected abstract NotifyMark Unread { get; }

    protected override void OnEnabled()
    {
        mark = Unread;
        mark.OnChange += SetRedPoint;
    }

    protected override void OnDisabled() => mark.OnChange -= SetRedPoint;

    public void SetRedPoint(bool isShow) => sprRedPoint.Color = sprRedPoint.Color.WithAlpha(isShow ? 1 : 0);
}
