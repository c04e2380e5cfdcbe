/*
 * Draws a player's pictures and labels into whichever parts the component has been given. SetData
 * remembers the player in info and fills each part that exists. While enabled, the component
 * listens for profile changes, and Refresh passes Client.Me through SetData again if info is the
 * local player. Other players are redrawn only when a caller sets them again.
 */
namespace GameUI;

/// <summary>A player's portrait and its labels. The local player's portrait updates itself on every change.</summary>
public sealed class CommonPlayerIcon : Component
{
    static readonly EventEnum[] changes =
    [
        EventEnum.Player_ChangeIcon, EventEnum.Player_ChangeFrame, EventEnum.Player_ChangeName, EventEnum.Player_ChangeTitle,
        EventEnum.Player_TitleRobed, EventEnum.Player_VIPLevelUp, EventEnum.Player_LevelUp,
    ];

    public Group? groIcon;
    public Image? sprFrame;
    public Image? imgIcon;

    /// <summary>Shows the avatar if there is no <see cref="imgIcon"/>.</summary>
    public Image? sprIcon;
    public Image? sprVIP;
    public Image? sprTitle;
    public SceneObject? goNoTitle;
    public Text? labID;
    public Text? labName;
    public Text? labLevel;

    public PlayerInfo? info { get; private set; }

    protected override void OnEnabled() => Client.EventMgr.Listen(this, Refresh, changes);

    void Refresh(EventEnum change, object[] args)
    {
        // Before the first SetData info is null, so an early event draws nothing.
        if (info is { IsMe: true })
            SetData(Client.Me);
    }

    /// <summary>A null player makes the icon invisible.</summary>
    public void SetData(PlayerInfo? player)
    {
        if (groIcon)
            groIcon.Alpha = player == null ? 0 : 1;
        if (player == null)
            return;
        // A ranking or list may hold its own record of the local player; Client.Me replaces it
        // here, so info follows later changes.
        info = player.IsMe ? Client.Me : player;

        Show(imgIcon ? imgIcon : sprIcon, player.Avatar?.Content);
        Show(sprFrame, info.Avatar?.Frame);
        Show(sprTitle, info.Title);
        if (goNoTitle)
            goNoTitle.Active = info.Title == null;
        if (labLevel)
            labLevel.Value = $"{info.Level}";
        if (labName)
            labName.Value = PlayerText.Line(info.GetNickName());
        if (labID)
            labID.Value = info.PlayerID;
        if (!sprVIP)
            return;
        // Level 0 has no badge: the image is hidden and no sprite is looked up.
        sprVIP.Object.Active = info.VIPLevel > 0;
        if (info.VIPLevel > 0)
            sprVIP.Sprite = AtlasManager.GetSprite($"Icon_level_{info.VIPLevel}");
    }

    static void Show(Image? image, SpriteData? picture)
    {
        if (!image)
            return;
        // Hiding the image keeps the previous player's picture from staying when this one has
        // none.
        image.Object.Active = picture != null;
        if (picture != null)
            image.Sprite = AtlasManager.GetSprite(picture);
    }
}
