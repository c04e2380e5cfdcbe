/*
 * Shows a copy of an effect for a given time, then closes itself and reports back. Show opens the
 * dialog, SetData places the copy under Pos and schedules CloseEffect, and CloseEffect ends the
 * display.
 */
namespace GameUI;

/// <summary>Plays an effect above everything for a while; nothing else can be touched meanwhile.</summary>
public sealed class EffectShowDialog : DialogUI<EffectShowDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_EffectShowDialog, [UIItemName.DIALOG_BACKGROUND_NOCLICK_Trans, "UI/Dialog/Common/EffectShowDialog"]);

    public SceneObject Pos;

    SceneObject? EffGameObj;
    Action? OnEffectFinsh;

    /// <param name="effectGO">A template.</param>
    public static void Show(SceneObject effectGO, float time, Action? onDone)
    {
        // A call made while this dialog is the current one is dropped together with its onDone.
        if (UI.Dialog.CurrentDialog != ThisInfo.Type)
            UI.Dialog.ShowUI<EffectShowDialog>(ThisInfo, dialog => dialog.SetData(effectGO, onDone, time));
    }

    public void SetData(SceneObject? effectGO, Action? onDone, float time)
    {
        if (!effectGO)
            return;
        if (EffGameObj != effectGO)
        {
            if (EffGameObj)
                EffGameObj.Destroy();
            EffGameObj = effectGO.Clone(Pos.Place);
            // The copy stays hidden until it is in place and the callback is stored.
            EffGameObj.Active = false;
            EffGameObj.Place.LocalPosition = Vector3.Zero;
        }
        OnEffectFinsh = onDone;
        EffGameObj.Active = true;
        Object.CallLater(this, nameof(CloseEffect), time);
    }

    public void CloseEffect()
    {
        EffGameObj!.Active = false;
        UI.Dialog.CloseUI();
        // Runs after CloseUI, so that a dialog opened by the callback is not the one that gets
        // closed.
        OnEffectFinsh?.Invoke();
    }
}
