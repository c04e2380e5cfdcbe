using Game;

namespace GameUI;

/// <summary>The portrait of another player of the room. It shows that player's team while it is held.</summary>
public sealed class WorldBossOtherPlayerItem : Component, IPointerDown, IPointerUp, IPointerClick
{
    const float GlanceSeconds = 2;

    public Image imgPlayerIcon;
    public WorldBossPlayerInfoDialog InfoDialog;

    FakeWorldBossPlayerInfo? info;
    int releaseFrame = -1;

    /// <param name="info">Null hides the item.</param>
    public void SetInfo(FakeWorldBossPlayerInfo? info)
    {
        this.info = info;
        Object.Active = info != null;
        if (info?.PlayerInfo.Avatar is { } avatar)
            imgPlayerIcon.Sprite = AtlasManager.GetSprite(avatar.Content);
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
