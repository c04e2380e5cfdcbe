/*
 * Holds the resource paths of interface templates. UIModule loads a template by its path and keeps
 * the copy in BaseItemList under the same string, so a path without a template that has the needed
 * component makes LoadUIItem throw.
 */
namespace GameUI;

/// <summary>The items that many screens share.</summary>
public static class UIItemName
{
    public const string TIP_NOCLICKBG = "UI/Tip/NoClickBGTip";
    public const string LOAD_HOMEPAGE = "UI/Load/HomePage";
    public const string LOAD_BG = "UI/Load/LoadingBG";
    public const string DIALOG_BACKGROUND = "UI/Dialog/Common/DialogBackGround";
    public const string DIALOG_BACKGROUND_NOCLICK = "UI/Dialog/Common/DialogBackGroundNoClick";
    public const string DIALOG_BACKGROUND_NOCLICK_Trans = "UI/Dialog/Common/DialogBackGroundNoClickTrans";
    public const string MENU_BACKGROUND_NOCLICK = "UI/Dialog/Common/MenuBackgroundNoClick";
    /// <summary>
    /// BackGround has a capital G here, unlike in the path above; BaseItemList tells keys apart by
    /// case, so the spelling matters.
    /// </summary>
    public const string MENU_BACKGROUND_NOCLICK_NO_BORDER = "UI/Dialog/Common/MenuBackGroundNoClickWithoutBorder";
    public const string DIALOG_MAIN_TOP = "UI/Dialog/MainUI/TopBoard";
    public const string DIALOG_MAIN_BOTTOM = "UI/Dialog/MainUI/BottomBoard";
    public const string GUILD_MENU_BACKGROUND_NOCLICK = "UI/Dialog/Common/GuildMenuBackgroundNoClick";
    public const string DIALOG_GUILD_BOTTOM = "UI/Dialog/Guild/GuildBoardBottom";
    public const string DIALOG_GUILD_TOP = "UI/Dialog/Guild/GuildBoardTop";
}
