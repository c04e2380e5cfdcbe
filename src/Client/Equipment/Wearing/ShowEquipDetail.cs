/*
 * Shows one piece of equipment in a panel loaded onto the open hero board, and passes its buttons
 * on to the board or the intensify page. UpdateInfo stores the piece and fills the texts, the
 * picture and the marks from it; ClearDetail drops it and puts placeholders back. The button
 * handlers act on the stored piece and not on what the texts show.
 */
namespace GameUI;

/// <summary>A panel over the hero board with one piece and a button to wear it. Scripts open it.</summary>
public sealed class ShowEquipDetail : Component
{
    public const string ITEM_NAME = "UI/Dialog/Character/Character/ItemInfo";

    const string AttrFormat = "<Color=#6F3819FF>{0}</Color><Color=#6F3819FF>{1}</Color><Color=green>{2}</Color>";
    const int LowestIntensifyGrade = 2;

    public Text Name;
    public Text Level;
    public Text Upgrade;
    public Text Type;
    public Text Score;
    public Text LeftBtnTip;
    public Text Attr;
    public Image EquipIcon;
    public Image EquipFrame;
    public CommonHeroIconBase HeroIcon;
    public SceneObject CanUpgrade;
    public SceneObject CanReplace;

    /// <summary>
    /// Null until a piece is shown, and again after ClearDetail; OnEquip and OnStrengthenClick then
    /// answer with a tip instead of acting.
    /// </summary>
    EquipInfo? info;

    bool IsSlotTaken => info != null && CharacterBoard.ShowHeroInfo.HasEquipIndex(info.Data.EqIndex);

    /// <summary>Null while the hero board is closed.</summary>
    public static ShowEquipDetail? ShowDialog() =>
        CharacterBoard.instance ? UI.LoadInstance(CharacterBoard.instance.Place, ITEM_NAME).Get<ShowEquipDetail>() : null;

    /// <summary>Null hides the panel.</summary>
    public void UpdateInfo(EquipInfo? info, EquipState state)
    {
        Object.Active = info != null;
        if (info == null)
            return;
        this.info = info;
        // Comes after the field is set, because IsSlotTaken reads the field and not the parameter.
        SelectUI();
        Name.Value = info.EquipName;
        Level.Value = $"{info.HeroLevel}";
        Upgrade.Value = EquipPicture.IntensifyText(info);
        Type.Value = info.Data.Type.Name;
        Score.Value = $"{info.GearScore:#,0}";
        // Undoes the hiding that ClearDetail did.
        EquipIcon.Object.Active = true;
        EquipPicture.Show(EquipIcon, EquipFrame, info.Data, info.Grade);
        HeroIcon.SetData(info.Hero);
        Attr.Value = PrimaryAttr.ToString(AttrFormat, info.BaseAttr, info.IntensifyAttr)
            + ExtraBuff.ToString(AttrFormat, info.BaseBuff, info.IntensifyBuff)
            + "\n" + info.Data.Description;
        CanReplace.Active = state == EquipState.CanReplaced;
        // A piece of grade 1 gets no mark even in state CanUpgrade, and a higher one gets it only
        // with an IntensifyMat item in the bag.
        CanUpgrade.Active = state == EquipState.CanUpgrade && info.Grade >= LowestIntensifyGrade
            && Client.Bag.FindItemByType(ItemType.IntensifyMat) != null;
    }

    public void ClearDetail()
    {
        info = null;
        Name.Value = "装备名称";
        Score.Value = "0";
        Type.Value = Level.Value = Upgrade.Value = Attr.Value = "";
        HeroIcon.SetData(null);
        EquipIcon.Object.Active = false;
        EquipFrame.Sprite = AtlasManager.GetSprite($"{UIData.RuneStoneFrameName}0");
    }

    public void SelectUI() => LeftBtnTip.Value = IsSlotTaken ? "换装" : "装备";

    public void OnLeftBtn()
    {
        // Without a piece IsSlotTaken is false, so the click still reaches OnEquip and its tip.
        if (!IsSlotTaken)
            OnEquip();
    }

    public void OnEquip()
    {
        if (info == null)
            TextTip.Show("选择装备后才能装备");
        else
            CharacterBoard.instance!.Equip(info);
    }

    public void OnStrengthenClick()
    {
        if (!EquipBoard.CheckFunc(EquipBoard.IntensifyPageIndex))
            return;
        if (info == null)
            TextTip.Show("请选择需强化的装备");
        else if (info.Grade < LowestIntensifyGrade)
            TextTip.Show("只有绿色及以上品质的装备才可以强化");
        else
        {
            // The page is opened first, since the next line relies on its Instance being there.
            EquipBoard.Show(EquipBoard.IntensifyPageIndex);
            IntensifyPage.Instance!.Choose(info);
        }
    }
}
