using GameUI;

namespace GameClient;

/// <summary>A source that takes its icon and name from a function of the game.</summary>
public abstract class FuncGetWay(string func) : IItemGetWay
{
    protected SystemFunc? Func => Client.FuncMgr.GetFunc(func);

    public SpriteData GetIcon() => Func?.Icon ?? Client.Icon.NullIcon;
    public virtual string GetName() => Func?.DisplayName ?? "";
    public virtual bool ShowGreenPoint() => false;
    public bool IsLocked => Func is { Unlocked: false };

    /// <summary>Opens the screen, or tells when the function unlocks.</summary>
    public void BtnClick()
    {
        if (FuncLock.Pass(Func, isSilent: true))
            Open();
    }

    protected abstract void Open();
}
