/*
 * Holds the item chosen for one slot of the devotion dialog and reports each choice or removal to
 * it. Select opens the picker with the items on offer and gives it Devotion as the callback for
 * the chosen item.
 */
namespace GameUI;

/// <summary>A slot of the devotion dialog. A click fills it with one group of an item, or empties it.</summary>
public sealed class GuildDevotionItem : Component, IPointerClick
{
    public Text txtNum;
    public CommonItemIcon Icon;
    public SceneObject goAdd;
    public Image imgSlot;
    public int index;

    ItemData? data;

    static GuildDevotionDialog Dialog => GuildDevotionDialog.instance!;

    public void OnPointerClick(PointerEvent e)
    {
        if (index >= Dialog.submitNum)
        {
            TextTip.Show("捐献帮贡次数不足");
        }
        else if (data == null)
        {
            Select();
        }
        else
        {
            // Comes before the reset, which drops the item that the dialog needs for its count.
            Dialog.RemoveItem(index, data);
            ResetData();
        }
    }

    /// <summary>
    /// The picker gets a copy, as the dialog clears and refills ShowList in place.
    /// </summary>
    public void Select() => CustomAmountSelectItemDialog.Show([.. Dialog.ShowList], Devotion);

    public void Devotion(ItemData itemData)
    {
        data = itemData;
        Dialog.AddItem(index, itemData);
        SetData();
    }

    public void SetData()
    {
        goAdd.Active = data == null;
        Icon.Object.Active = data != null;
        txtNum.Value = data == null ? "" : $"x{Client.Guild.DevotionGroupCount}";
        if (data != null)
            Icon.SetItemIconData(data, null, "");
    }

    public void ResetData()
    {
        data = null;
        SetData();
    }
}
