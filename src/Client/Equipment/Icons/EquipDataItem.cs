/*
 * Draws a kind's icon and name and keeps the row subscribed to that kind's change notice, which
 * switches the red dot. UpdateInfo subscribes, and disabling the row unsubscribes.
 */
namespace GameUI;

/// <summary>A row for one kind of equipment, with a selection marker and a red dot. Scripts list kinds with it.</summary>
public sealed class EquipDataItem : Component, IPointerClick
{
    public Image Icon;
    public Text Name;
    public SceneObject IsSelect;
    public Image? RedPoint;

    EquipData? data;

    public bool isSelect { get; private set; }

    protected override void OnDisabled() => StopListening();

    public void UpdateInfo(EquipData data)
    {
        // Runs before the field is overwritten, because it unsubscribes from the kind stored
        // there; otherwise a reused row would still react to its previous kind.
        StopListening();
        this.data = data;
        isSelect = false;
        if (data.NotifyMark is { } mark)
            mark.OnChange += ShowRedPoint;
        Icon.Sprite = AtlasManager.GetSprite(data.Icon);
        Name.Value = data.Name;
    }

    public void OnPointerClick(PointerEvent e) => Select();
    public void Select() => IsSelect.Active = isSelect = true;
    public void SetUnSelect() => IsSelect.Active = isSelect = false;

    public void ShowRedPoint(bool show)
    {
        if (RedPoint)
            RedPoint.Object.Active = show;
    }

    void StopListening()
    {
        if (data?.NotifyMark is { } mark)
            mark.OnChange -= ShowRedPoint;
    }
}
