namespace GameUI;

/// <summary>A chest field on the board: locked, empty, waiting or ready.</summary>
public sealed class ChestListItem : ChestSlotItem
{
    public SceneObject goOpenButton;
    public SceneObject goOpenNowButton;
    public SceneObject goUnlockButton;
    public SceneObject goPutInButtons;
    public SceneObject goOpenNowCost;
    public SceneObject goTimeTip;
    public SceneObject goLock;
    public Text txtUnlockTip;
    public Text txtTimeTip;
    public Text txtOpenNowCost;
    public Image imgRedPointOpen;
    public Image imgKeyIcon;

    public ChestFieldInfo? FieldInfo { get; private set; }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        FieldInfo = (ChestFieldInfo?)obj;
        SetData();
    }

    public override void RefreshData() => SetData();

    void SetData()
    {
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
        RefreshTime();
    }

    protected override void RefreshTime()
    {
        if (FieldInfo is not { } field)
            return;
        var isReady = field.HasChest && field.LeftOpenSeconds < 1;
        txtTimeTip.Value = field.OpenTimeDesc;
        goTimeTip.Active = field.HasChest;
        goOpenButton.Active = imgRedPointOpen.Object.Active = isReady;
        goOpenNowButton.Active = field.HasChest && !isReady;
        goOpenNowCost.Active = field.OpenNowCost > 0;
        txtOpenNowCost.Value = $"x{field.OpenNowCost:#,0}";
        ShowReady(isReady);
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
            if (this)
                SetData();
            onDone?.Invoke(true);
        });
    }

    public void OpenButton() => FieldInfo?.Open(OnOpened);

    public void OpenNowButton()
    {
        if (FieldInfo is not { HasChest: true, Chest.Currency: var currency })
            return;
        if (currency.NowAmount < FieldInfo.OpenNowCost)
            TextTip.Show($"{currency.Name}不足");
        else
            FieldInfo.OpenNow(OnOpened);
    }

    public void UnlockButton() => TextTip.Show(FieldInfo!.Data.Description);

    public void ShowChestItemListDialog() => ChestItemListDialog.Show(FieldInfo?.Chest);
}
