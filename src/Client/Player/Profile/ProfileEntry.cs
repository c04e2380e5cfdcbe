namespace GameClient;

/// <summary>An avatar, frame or title. It has a red dot from when the player receives it until it is looked at.</summary>
public abstract class ProfileEntry(SpriteData icon, int id, ItemData? item) : HeadIconInfo(icon, id, item)
{
    public NotifyMark Notify { get; } = new();

    /// <summary>Raised when <see cref="Readed"/> has changed.</summary>
    internal event Action? Changed;

    public bool Readed
    {
        get => !Notify.IsNotify;
        set
        {
            // What the player can't use is never news.
            var isNews = !value && CanUse();
            if (isNews == Notify.IsNotify)
                return;
            Notify.ChangeNotify(isNews);
            Changed?.Invoke();
        }
    }

    public override bool CanUse() => item == null || item.NowAmount > 0;
    public override string UnlockTip() => item?.Description ?? "";

    /// <summary>Puts the red dot out when the entry can no longer be used.</summary>
    public void CheckNotify() => Readed = Readed;
}
