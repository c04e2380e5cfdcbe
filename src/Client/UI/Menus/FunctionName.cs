namespace GameUI;

/// <summary>
/// An entry of a menu: it shows the name, the icon and the red dot of one part of the game. Each feature derives its own,
/// with a Show that opens it.
/// </summary>
public abstract class FunctionName : Component
{
    public Group? canThis;
    public Text? txtName;
    public Image? imgIcon;
    public CommonRedPoint? redPoint;

    protected override void OnCreated() => CheckFunc(GetSystemFunc());
    protected override void OnEnabled() => CheckMark(GetNotifyMark());

    public abstract SystemFunc? GetSystemFunc();
    public abstract NotifyMark? GetNotifyMark();

    /// <summary>Without a function the entry keeps the name and the icon of its template.</summary>
    public void CheckFunc(SystemFunc? func)
    {
        if (func is null)
            return;
        if (txtName)
            txtName.Value = func.DisplayName;
        if (imgIcon)
            imgIcon.Sprite = func.Icon.IsValid ? AtlasManager.GetSprite(func.Icon) : imgIcon.Sprite; // Without any, nothing is shown.
    }

    public void CheckMark(NotifyMark? mark)
    {
        if (redPoint)
            redPoint.SetData(GetNotifyMark());
    }
}
