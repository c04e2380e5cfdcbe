/*
 * Asks the player to confirm a reset, showing the affected talents and the price. The public Show
 * overloads differ in the kind of talent and the currency, powder for heroes and RewardGold for
 * artifacts, and share the generic Show that fills the dialog.
 */
namespace GameUI;

/// <summary>Lists the talents that a reset will replace, with its price.</summary>
public sealed class ResetTalentNoticeDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_ResetTalentNotice, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Character/ResetTalentNoticeDialog"]);

    public List<ResetTalentNoticeItem> talentItems = [];
    public Image imgCost;
    public Text txtCost;

    Action? okButton;

    /// <param name="okButton">It has to close the dialog.</param>
    public static void Show(List<TalentInfo> talents, int cost, Action? okButton) =>
        Show(talents, (item, talent) => item.Show(talent), ItemType.SoulStuff, cost, okButton);

    /// <inheritdoc cref="Show(List{TalentInfo}, int, Action?)"/>
    public static void Show(List<ArtifactSkillData> skills, int cost, Action? okButton) =>
        Show(skills, (item, talent) => item.Show(talent), ItemType.RewardGold, cost, okButton);

    static void Show<T>(List<T> talents, Action<ResetTalentNoticeItem, T> fill, ItemType currency, int cost, Action? okButton) =>
        UI.Dialog.ShowUI<ResetTalentNoticeDialog>(ThisInfo, dialog =>
        {
            // Walks the fixed cells, not the talents: with three cells and two talents the third
            // is hidden, and talents beyond the last cell are not shown.
            foreach (var (index, item) in dialog.talentItems.Index())
            {
                item.goSelf.Active = index < talents.Count;
                if (index < talents.Count)
                    fill(item, talents[index]);
            }
            dialog.imgCost.Sprite = AtlasManager.GetSprite(UIData.GetIconName(currency));
            dialog.txtCost.Value = $"{cost:#,0}";
            // Replaced on each Show, so OkButton runs the current caller's action; with null the
            // button does nothing.
            dialog.okButton = okButton;
        });

    public void OkButton() => okButton?.Invoke();
}
