/*
 * Shows one way to train with its time and price. BtnChoose checks the pond's level first and the
 * price second, and calls back only when both are met.
 */
namespace GameUI;

/// <summary>A way to train, as a row to choose.</summary>
public sealed class HomePracticePropItem : ListCell<PracticeItem>
{
    public Image imgIcon;
    public Image imgSelect;
    public Image imgCost;
    public Text txtName;
    public Text txtTime;
    public Text txtCost;
    public Action<PracticeItem>? OnClick;

    public PracticeItem data => info;

    public override void RefreshData()
    {
        imgIcon.Sprite = AtlasManager.GetSprite(data.Icon);
        txtName.Value = data.Name;
        txtTime.Value = DateTimeExt.toDayHourMinSceStr(data.Time);
        imgCost.Sprite = AtlasManager.GetSprite(data.CostItem.Data.Icon.Content);
        txtCost.Value = $"X{data.CostItem.Amount:#,0}";
        // Grey stands for the level alone; a way the player cannot pay for looks normal until it
        // is chosen.
        PlaxoGrey.SetGreyMaterail(imgSelect, !data.IsUnlock);
    }

    public void BtnChoose()
    {
        if (!data.IsUnlock)
            TextTip.Show($"需要修炼池等级到达{data.UnlockLv}");
        else if (!data.CostItem.IsHeld)
            TextTip.Show($"物品{data.CostItem.Data.Name}不足");
        else
        {
            // Runs while the dialog is still open, so a callback that opened a dialog of its own
            // could see it closed by the next line.
            OnClick?.Invoke(data);
            UI.Dialog.CloseUI();
        }
    }
}
