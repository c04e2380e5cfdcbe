namespace ZorvPlugin.Focus;

/// <summary>Clicks again and again while OK is held.</summary>
public class FocusItemPress : FocusItem
{
    /// <summary>Seconds before the first repeated click.</summary>
    public float needWaitforSec = .3f;

    /// <summary>Clicks per second.</summary>
    public int perSec = 15;

    bool isDown, isInvoking, isLoseFocus;

    public override void OnPointerDown()
    {
        if (!IsShowEffect || !Manager.ClickEnable)
            return;
        isLoseFocus = false;
        isInvoking = true;
        Object.CancelCalls(this, nameof(Repeat));
        Object.CallLater(this, nameof(Repeat), needWaitforSec, 1f / perSec);
    }

    public override void OnPointerUp()
    {
        if (!IsShowEffect || !Manager.ClickEnable)
            return;
        Object.CancelCalls(this, nameof(Repeat));
        if (!isInvoking || !isDown)
            OnDown();
        isDown = false;
    }

    /// <summary>Checks the key itself, because the listener drops a release that follows the previous one too soon.</summary>
    public void Repeat()
    {
        if (FocusInputListener.IsOkHeld)
            OnDown();
        else
            Object.CancelCalls(this, nameof(Repeat));
    }

    /// <summary>One click of a held press.</summary>
    public void OnDown()
    {
        if (isLoseFocus)
            return;
        isInvoking = isDown = true;
        FocusManager.Click(Object);
        Manager.CanUpdate = true;
        HoldFirst();
    }

    public override void OnLostFocuse()
    {
        base.OnLostFocuse();
        if (!Manager.ClickEnable)
            return;
        Object.CancelCalls(this, nameof(Repeat));
        isDown = isInvoking = false;
        isLoseFocus = true;
    }
}
