namespace GameUI;

/// <summary>The smithy: pages for smelting, gems, forging and intensifying. Each page fills itself when it is shown.</summary>
public sealed class EquipBoard : DialogUI<EquipBoard>
{
    public const string ITEM_NAME = "UI/Dialog/Equip/EquipBoard";
    public const int SmeltPageIndex = 0;
    public const int GemPageIndex = 1;
    public const int ForgePageIndex = 2;
    public const int IntensifyPageIndex = 3;

    public static BaseUIInfo ThisInfo = new(UIType.Menu_Equip,
    [
        UIItemName.MENU_BACKGROUND_NOCLICK_NO_BORDER,
        UIItemName.DIALOG_MAIN_TOP,
        UIItemName.DIALOG_MAIN_BOTTOM,
        ITEM_NAME,
    ])
    { SortIndex = 0 };

    static readonly Purpose<int> shownPage = new(SmeltPageIndex);

    public static int ShowIndex { get => shownPage.Value; set => shownPage.Value = value; }

    public Text txtTitle;
    public SceneObject[] goPages = [];
    public Toggle[] toggles = [];

    int currentIndex = -1;

    public static void Show() => Show(SmeltPageIndex);

    /// <summary>Does nothing while the screen is the current menu.</summary>
    public static void Show(int index)
    {
        if (UI.Dialog.CurrentMenu == UIType.Menu_Equip || !CheckFunc(index))
            return;
        UI.Dialog.ShowUI<EquipBoard>(ThisInfo, () =>
        {
            ShowIndex = index;
            ForgetChoices();
        });
    }

    static void ForgetChoices()
    {
        DefusePage.Forget();
        EquipPiecePage.Forget();
        IntensifyPage.TakeOutSymbols();
        BuildPage.Forget();
    }

    /// <summary>Closes the dialog that calls this and shows the piece on the intensify page.</summary>
    public static void LeaveToIntensify(EquipInfo piece)
    {
        if (IntensifyPage.CheckCanIntensify(piece) && LeaveTo(IntensifyPageIndex))
            IntensifyPage.Instance!.Choose(piece);
    }

    /// <summary>Closes the dialog that calls this and shows the piece on the gem page.</summary>
    public static void LeaveToGems(EquipInfo piece)
    {
        if (LeaveTo(GemPageIndex))
            GemStonePage.Instance!.Choose(piece);
    }

    /// <summary>Shows a page, also from a dialog that lies over this screen.</summary>
    public static void GoTo(int index)
    {
        if (UI.Dialog.CurrentMenu != UIType.Menu_Equip)
            Show(index);
        else if (CheckFunc(index))
        {
            UI.Dialog.CloseDialogs();
            instance!.ShowPage(index);
        }
    }

    /// <summary>Closes the dialog that calls this and shows a page.</summary>
    /// <returns>False when the page is locked; the dialog then stays open.</returns>
    public static bool LeaveTo(int index)
    {
        if (!CheckFunc(index))
            return false;
        UI.Dialog.CloseUI();
        GoTo(index);
        return true;
    }

    /// <summary>Whether a page is unlocked; a locked page tells the player when it opens.</summary>
    public static bool CheckFunc(int index)
    {
        var func = index switch
        {
            SmeltPageIndex => Client.Equip.GetFunc(),
            GemPageIndex => Client.Equip.GetInlayFunc(),
            ForgePageIndex => Client.Equip.GetBuildFunc(),
            IntensifyPageIndex => Client.Equip.GetIntensifyFunc(),
            _ => null,
        };
        return FuncLock.Pass(func, isSilent: true);
    }

    public override void SetData() => SetData(ShowIndex);

    public void SetData(int index)
    {
        txtTitle.Value = Client.Equip.GetFunc()!.DisplayName;
        ShowPage(Math.Clamp(index, 0, goPages.Length - 1));
    }

    public void ShowPage(int index)
    {
        if (index != currentIndex && CheckFunc(index))
        {
            if (currentIndex >= 0)
                ForgetChoices();
            ShowIndex = currentIndex = index;
            for (var i = 0; i < goPages.Length; i++)
                goPages[i].Active = i == index;
        }

        // This also puts the tabs right after a tap on a locked one.
        if (currentIndex >= 0)
            toggles[currentIndex].On = true;
    }

    public void OnTab(int index)
    {
        if (toggles[index].On)
            ShowPage(index);
    }

    public void BtnShowRule() => CommonRuleDialog.Show(Client.Equip.GetFunc()!);
}
