/*
 * Fills the altar screen by pairing its panels with the altars that Client.Altar lists, in SetData
 * and again whenever the screen resumes. It also holds the last draw in static properties, which
 * AltarButton writes before it opens the result dialog.
 */
namespace GameUI;

/// <summary>The altar screen, with a panel for each altar.</summary>
public sealed class AltarBoard : DialogUI<AltarBoard>
{
    public const string ITEM_NAME = "UI/Dialog/Altar/AltarBoard";

    public static BaseUIInfo ThisInfo = new(
        UIType.Menu_AltarBoard, [UIItemName.MENU_BACKGROUND_NOCLICK, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, ITEM_NAME])
    {
        SortIndex = 0,
    };

    static readonly Purpose<AltarCallType> lastType = new(AltarCallType.Call1);
    static readonly Purpose<List<RewardItemInfo>> lastItems = new([]);
    static readonly Purpose<AltarInfo?> lastAltar = new(null);

    /// <summary>The last successful draw: its kind, its rewards and its altar.</summary>
    public static AltarCallType ShowAltarCallType { get => lastType.Value; set => lastType.Value = value; }
    public static List<RewardItemInfo> ShowAltarItemList { get => lastItems.Value; set => lastItems.Value = value; }
    public static AltarInfo? ShowAltarInfo { get => lastAltar.Value; set => lastAltar.Value = value; }

    public AltarItem[] altars = [];

    public static void Show() => UI.Dialog.ShowUI<AltarBoard>(ThisInfo);

    public override void SetData()
    {
        // Zip pairs by position and stops at the shorter side: with three panels and two altars,
        // the third panel gets no data.
        foreach (var (panel, altar) in altars.Zip(Client.Altar.GetAllAltars()))
            panel.SetData(altar);
    }

    public override void ResumeUI()
    {
        // Amounts and draw counts may have changed while another dialog was open, so the panels
        // are filled again.
        SetData();
        base.ResumeUI();
    }

    public void BtnShowRule() => CommonRuleDialog.Show(Client.Altar.GetFunc()!);
}
