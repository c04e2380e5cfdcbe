namespace GameUI;

/// <summary>A prize that drifts across an altar's panel.</summary>
public sealed class AltarBarrageItem : Component
{
    public CommonItemIcon icon;
    public float speed = -150;

    public void SetData(ItemData data) => icon.SetItemIconData(data, null, "");

    protected override void OnFrame() => Place.LocalPosition += new Vector3(speed * Time.Delta, 0, 0);
}
