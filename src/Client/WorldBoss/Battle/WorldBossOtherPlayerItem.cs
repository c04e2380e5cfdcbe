using Game;

namespace GameUI;

/// <summary>The portrait of another player of the room, dark while his hero has fallen. It shows that player's team while it is held.</summary>
public sealed class WorldBossOtherPlayerItem : Component, IPointerDown, IPointerUp, IPointerClick
{
    const float GlanceSeconds = 2;

    static readonly Color dark = new(.3f, .3f, .38f);

    public Image imgPlayerIcon;
    public WorldBossPlayerInfoDialog InfoDialog;

    FakeWorldBossPlayerInfo? info;
    int releaseFrame = -1;

    /// <param name="info">Null hides the item.</param>
    public void SetInfo(FakeWorldBossPlayerInfo? info)
    {
        this.info = info;
        Object.Active = info != null;
        if (info?.PlayerInfo.Avatar is not { } avatar)
            return;
        imgPlayerIcon.Sprite = AtlasManager.GetSprite(avatar.Content);
        imgPlayerIcon.Color = info.IsFallen ? dark : Color.White;
    }

    public void OnPointerDown(PointerEvent e) => InfoDialog.Show(info!);

    public void OnPointerUp(PointerEvent e)
    {
        releaseFrame = Time.Frame;
        InfoDialog.Hide();
    }

    /// <summary>A remote control clicks without pressing.</summary>
    public void OnPointerClick(PointerEvent e)
    {
        if (releaseFrame == Time.Frame)
            return;
        InfoDialog.Show(info!);
        CallLater(InfoDialog.Hide, GlanceSeconds);
    }
}
