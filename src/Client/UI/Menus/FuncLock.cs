namespace GameUI;

public static class FuncLock
{
    /// <summary>Returns whether the function is open. When it is locked, the player reads what opens it, and hears the lock unless it is silent.</summary>
    public static bool Pass(SystemFunc? func, bool isSilent = false)
    {
        if (func is not { Unlocked: false })
            return true;
        if (!isSilent)
            AudioController.Instance.PlayUISfx(AudioName.Audio_Show_Lock_Tip);
        TextTip.Show(func.Description);
        return false;
    }
}
