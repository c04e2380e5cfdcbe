/*
 * Works through a static queue: SetData shows its first function, and CloseButton removes that
 * one, then shows the next or closes the dialog. SetData itself removes nothing, so a function
 * whose dialog is hidden by other means stays first in the queue.
 */
namespace GameUI;

/// <summary>Announces the functions that have just opened, one after the other.</summary>
public sealed class NewFuncTipDialog : DialogUI<NewFuncTipDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_NewFuncTip, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/NewFuncTipDialog"]);

    /// <summary>The functions that are still to be announced. Fill it before showing the dialog.</summary>
    public static List<SystemFunc> ShowNewFuncList { get; } = [];

    public Text labName;
    public Image sprIcon;
    public UIEffectDialog uiEffect;

    bool isPlayEffect;

    public static void Show() => UI.Dialog.ShowUI<NewFuncTipDialog>(ThisInfo);

    protected override void OnEnabled()
    {
        SetData();
        // Set after SetData, so that the first announcement does not start the opening animation
        // here, while those that follow in the same dialog do.
        isPlayEffect = true;
    }

    protected override void OnDisabled() => isPlayEffect = false;

    public override void SetData()
    {
        if (ShowNewFuncList.Count == 0)
            return;
        if (isPlayEffect)
            uiEffect.PlayUIAnimation(UIEffectDialog.UIAnimationType.OpenDialog);
        AudioController.Instance.PlayUISfx(AudioName.Audio_Show_Func_Tip);
        var func = ShowNewFuncList[0];
        labName.Value = func.DisplayName + "已解锁！";
        sprIcon.Sprite = AtlasManager.GetSprite(func.Icon);
    }

    public void CloseButton()
    {
        if (ShowNewFuncList.Count > 0)
            ShowNewFuncList.RemoveAt(0);
        if (ShowNewFuncList.Count > 0)
            SetData();
        else
            UI.Dialog.CloseUI();
    }
}
