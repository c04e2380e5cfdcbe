/*
 * Keeps one selection each for avatar, frame and title, apart from what the player wears until
 * BtnOK. SetData starts all three from the worn ones and opens the avatar tab; each tab's method
 * fills its list when the tab becomes active. The list items call the Choose methods, which store
 * the selection and refresh the list's marks. BtnOK compares the open tab's selection with the
 * worn one and asks Client.Me to change it.
 */
namespace GameUI;

/// <summary>Lets the player choose an avatar, a frame or a title. Confirming sends the choice of the open tab.</summary>
public sealed class HeadIconDialog : DialogUI<HeadIconDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_HeadIcon, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Player/HeadIconDialog"]);

    public LoopListContent looplistIcon;
    public LoopListContent looplistFrame;
    public LoopListContent looplistTitle;
    public Toggle togIcon;
    public Toggle togFrame;
    public Toggle togTitle;
    public Text txtAttr;
    public Text txtGetWay;
    public SceneObject cancelSelected;
    public CommonRedPoint headIconRedPoint;
    public CommonRedPoint frameRedPoint;
    public CommonRedPoint titleRedPoint;

    /// <summary>The chosen avatar in the chosen frame.</summary>
    public Image imgAvatar;
    public Image imgFrame;

    /// <summary>
    /// The entry behind selectedTitleID, needed to check whether it can be used. It is null for no
    /// title, and also until the title tab has found the worn one.
    /// </summary>
    PlayerHeadTitleInfo? titleInfo;

    public int selectedIconID { get; private set; }
    public int selectedFrameID { get; private set; }

    /// <summary>0 for no title.</summary>
    public int selectedTitleID { get; private set; }

    static int WornTitleID => Client.Me.Title?.ID ?? 0;

    public static void Show() => UI.Dialog.ShowUI<HeadIconDialog>(ThisInfo);

    public override void SetData()
    {
        selectedIconID = Client.Me.AvatarID;
        selectedFrameID = Client.Me.FrameID;
        selectedTitleID = WornTitleID;
        ShowPreview();
        togIcon.On = true;
        // Called directly, so the list is filled even if the toggle was already on.
        SetHeadIconData(true);
        headIconRedPoint.SetData(Client.Player.NewIconNotify);
        frameRedPoint.SetData(Client.Player.NewFrameNotify);
        titleRedPoint.SetData(Client.Player.NewTitleNotify);
    }

    public void SetHeadIconData(bool isActive)
    {
        if (isActive)
            looplistIcon.setData(Client.Player.GetHeadIconList());
    }

    public void SetHeadFrameData(bool isActive)
    {
        if (isActive)
            looplistFrame.setData(Client.Player.GetHeadFrameList());
    }

    public void SetHeadTitleData(bool isActive)
    {
        if (!isActive)
            return;
        var titles = Client.Player.GetHeadTitleList();
        looplistTitle.setData(titles);
        // The selection outlives a change of tab, so it is found again by its picture id, and
        // ChooseTitle brings the bonus and unlock texts in line with it.
        if (titles.Find(title => title.Icon.ID == selectedTitleID) is { } chosen)
            ChooseTitle(chosen);
    }

    public void ChooseAvatar(int iconID)
    {
        selectedIconID = iconID;
        looplistIcon.RefreshItemData();
        ShowPreview();
    }

    public void ChooseFrame(int iconID)
    {
        selectedFrameID = iconID;
        looplistFrame.RefreshItemData();
        ShowPreview();
    }

    public void ChooseTitle(PlayerHeadTitleInfo? info)
    {
        titleInfo = info;
        selectedTitleID = info?.Icon.ID ?? 0;
        txtAttr.Value = info?.GetAttrText ?? PlayerHeadTitleInfo.NoBonus;
        // Null stands for wearing no title, which has neither a bonus nor a way to get it.
        txtGetWay.Value = info?.UnlockTip() ?? "无获得途径";
        cancelSelected.Active = info == null;
        looplistTitle.RefreshItemData();
    }

    public void CancelTitle() => ChooseTitle(null);

    public void BtnOK()
    {
        var me = Client.Me;
        // Selections on the other tabs are not sent. On the title tab a locked title is refused
        // first; a null titleInfo passes that check, so a worn title can be removed by sending 0.
        // If nothing differs, the dialog just closes without a request.
        if (togIcon.On && selectedIconID != me.AvatarID)
            me.ChangeAvatar(selectedIconID, success =>
            {
                CloseIf(success);
                if (success)
                    Client.EventMgr.SendEvent(EventEnum.RingTask_RefreshInfo);
            });
        else if (togFrame.On && selectedFrameID != me.FrameID)
            me.ChangeFrame(selectedFrameID, CloseIf);
        else if (togTitle.On && titleInfo?.CanUse() == false)
            TextTip.Show("称号未获得");
        else if (togTitle.On && selectedTitleID != WornTitleID)
            me.ChangeTitle(selectedTitleID, CloseIf);
        else
            CloseIf(true);
    }

    static void CloseIf(bool success)
    {
        // A failed change leaves the dialog open with its selection.
        if (success)
            UI.Dialog.CloseDialog(ThisInfo.Type);
    }

    void ShowPreview()
    {
        imgAvatar.Sprite = AtlasManager.GetSprite(Client.Icon[selectedIconID]);
        imgFrame.Sprite = AtlasManager.GetSprite(Client.Icon[selectedFrameID]);
    }
}
