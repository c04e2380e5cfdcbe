/*
 * Binds one chest field to the drawing that ChestSlotItem provides. The list hands over the field,
 * SetData chooses between lock, put-in buttons and chest, and the base class reads the field
 * through Shown to keep the clock going. ChestPutInButton calls PutInChest, which sends the
 * request through the field and redraws on success.
 */
namespace GameUI;

/// <summary>A chest field on the board: locked, empty, waiting or ready.</summary>
public sealed class ChestListItem : ChestSlotItem
{
    public SceneObject goUnlockButton;
    public Text txtUnlockTip;
    public Image imgKeyIcon;

    public ChestFieldInfo? FieldInfo { get; private set; }
    protected override ChestPlace? Shown => FieldInfo;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        FieldInfo = (ChestFieldInfo?)obj;
        SetData();
    }

    public override void RefreshData() => SetData();

    void SetData()
    {
        // A missing field also counts as locked; nothing but the lock is drawn for it.
        goLock.Active = FieldInfo is not { Unlocked: true };
        if (FieldInfo is not { } field)
            return;
        Object.Name = $"{field.Data.ID}";
        goUnlockButton.Active = txtUnlockTip.Object.Active = !field.Unlocked && !field.HasChest;
        txtUnlockTip.Value = field.Data.Description;
        goPutInButtons.Active = field.Unlocked && !field.HasChest;
        var chest = field.HasChest ? field.Chest : null;
        if (chest != null)
            imgKeyIcon.Sprite = AtlasManager.GetSprite(chest.Currency.Icon.Content);
        ShowChest(chest);
        // Comes after ShowChest, because a newly cloned effect learns here whether its chest is
        // ready. It also spares the clock the wait for the next tick.
        RefreshTime();
    }

    /// <param name="onDone">It is not called when the server refuses.</param>
    public void PutInChest(ChestData? chest, Action<bool>? onDone)
    {
        if (chest == null || FieldInfo == null)
        {
            onDone?.Invoke(false);
            return;
        }
        FieldInfo.PutIn(chest.ID, success =>
        {
            if (!success)
                return;
            // The reply may come after this item was destroyed; onDone is called even then.
            if (this)
                SetData();
            onDone?.Invoke(true);
        });
    }

    public void UnlockButton() => TextTip.Show(FieldInfo!.Data.Description);
}
