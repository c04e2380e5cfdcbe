/*
 * A click flips Value, whose setter stores the choice and lets SetValue apply it to the menu
 * effect, the focus items and the panels. The choice is static and so outlives the component,
 * which is why OnEnabled applies it afresh.
 */
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>Folds the panels of the adventure board away and out again. The choice holds until the game ends.</summary>
public sealed class AdvLeftButton : Component, IPointerClick
{
    [field: PerAccount] public static bool isActive { get; private set; } = true;

    public TopRightMenuEffect effectList;
    public CommonRedPoint? redPoint;
    public FocusItem[] focusItems = [];
    public Place rewardTrans;
    public Place dropTrans;
    public SceneObject goStory;

    public bool Value
    {
        get => isActive;
        set
        {
            // An unchanged value does not start the menu effect again. OnEnabled calls SetValue
            // directly, since this test would stop it.
            if (value == isActive)
                return;
            isActive = value;
            SetValue(value);
        }
    }

    protected override void OnEnabled()
    {
        SetValue(isActive);
        if (redPoint)
            redPoint.SetData(Client.Task.MainTaskNotifyMark);
    }

    public void OnPointerClick(PointerEvent e) => Value = !Value;

    public void SetValue(bool isOpen)
    {
        effectList.SetMenuEffect(isOpen ? TopRightButtonEffect.Open : TopRightButtonEffect.Close);
        foreach (var item in focusItems)
            item.Active = isOpen;
        dropTrans.Object.Active = rewardTrans.Object.Active = goStory.Active = isOpen;
    }
}
