using GameUI;

namespace GameClient;

/// <summary>A part of the game that gives an item: the line has its icon and name and opens its screen.</summary>
public abstract class FuncGetWay(string func, string screen) : IItemGetWay
{
    protected SystemFunc? Func => Client.FuncMgr.GetFunc(func);

    public SpriteData GetIcon() => Func?.Icon ?? Client.Icon.NullIcon;
    public virtual string GetName() => Func?.DisplayName ?? "";
    public void BtnClick() => ScreenButton.Open(screen, func);
    public virtual bool ShowGreenPoint() => false;
}
