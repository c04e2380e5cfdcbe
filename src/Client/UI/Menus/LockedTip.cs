namespace GameUI;

/// <summary>The guard in front of a screen whose function may still be locked.</summary>
public static class LockedTip
{
    /// <summary>Returns whether the function is open. When it is not, the player hears the lock and reads when it opens.</summary>
    public static bool IsOpen(SystemFunc? func)
    {
        if (func is not { Unlocked: false })
            return true;
        AudioController.Instance.PlayUISfx(AudioName.Audio_Show_Lock_Tip);
        TextTip.Show(func.Description);
        return false;
    }
}
