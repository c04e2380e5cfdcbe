namespace GameUI;

public static class FuncLock
{
    /// <summary>Returns whether the function is open. When it is locked, the player hears the lock and reads what opens it.</summary>
    public static bool Pass(SystemFunc? func)
    {
        if (func is not { Unlocked: false })
            return true;
        AudioController.Instance.PlayUISfx(AudioName.Audio_Show_Lock_Tip);
        TextTip.Show(func.Description);
        return false;
    }
}
