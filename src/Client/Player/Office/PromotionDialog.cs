/*
 * Reads the player's present rank when the dialog opens, puts its name in the headline, lists its
 * buffs as plain text and plays a sound.
 */
namespace GameUI;

/// <summary>Congratulates the player on a new official rank and lists its bonuses.</summary>
public sealed class PromotionDialog : DialogUI
{
    public static BaseUIInfo ThisInfo =
        new(UIType.Dialog_OfficerPromotion, ["UI/Dialog/Common/DialogBackGroundNoClick", "UI/Dialog/Official/PromotionDialog"]);

    public Text txtTip;
    public LoopListContent listContent;

    public static void Show() => UI.Dialog.ShowUI<PromotionDialog>(ThisInfo);

    public override void SetData()
    {
        // The player must hold an office by now, since the rank is used without a null check.
        var rank = Client.Officer.GetNowOfficer()!;
        txtTip.Value = $"恭喜成为<color=red>{rank.Name}</color>";
        listContent.setData(rank.Buffs.ConvertAll(buff => buff.GetDescription()));
        AudioController.Instance.PlayUISfx(AudioName.Audio_Ranking_Up);
    }
}
