/*
 * Shows the shop's packages in a loop list with a picture strip for the advertised ones above it.
 * Show queries the server first and opens the dialog only on success; SetData then fills both
 * parts through ShowPackages. That method also keeps the list it displayed, which ResumeUI
 * compares with the current one and OnDisabled marks as read.
 */
namespace GameUI;

/// <summary>The package shop: advertisements above the list of packages.</summary>
public sealed class MallPackageShopBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_MallPackageShop,
        [UIItemName.MENU_BACKGROUND_NOCLICK, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, "UI/Dialog/Activity/MallPackageShopBoard"])
    {
        SortIndex = 0,
    };

    public LoopListContent loopList;
    public SceneObject goEmpty;
    public MallPic PicPage;

    List<MallPackageItemInfo> packageList = [];

    public static void Show() => Client.Mall.QueryPackage(isShowWaiting: true, success =>
    {
        if (success)
            UI.Dialog.ShowUI<MallPackageShopBoard>(ThisInfo);
    });

    public override void SetData() => ShowPackages(packages => loopList.setData(packages, true));

    void ShowPackages(Action<List<MallPackageItemInfo>> fill)
    {
        packageList = Client.Mall.MallPackage!.GetPackageItemList();
        goEmpty.Active = packageList.Count == 0;
        fill(packageList);

        // Only packages with a picture address are advertised. With none, the strip is hidden and
        // SetInfo is skipped.
        var advertised = packageList.FindAll(package => package.AdvPic.URL != "");
        PicPage.Object.Active = advertised.Count > 0;
        if (advertised.Count > 0)
            PicPage.SetInfo(advertised);
    }

    public override void PauseUI()
    {
        base.PauseUI();
        PicPage.Pause();
    }

    /// <summary>A package that is sold out leaves its place, and each week brings others.</summary>
    public override void ResumeUI()
    {
        base.ResumeUI();
        // An unchanged list is left alone, so the strip keeps its current picture; SetInfo would
        // reset it.
        if (!packageList.SequenceEqual(Client.Mall.MallPackage!.GetPackageItemList()))
            ShowPackages(packages => loopList.Refill(packages));
        PicPage.Resume();
    }

    protected override void OnDisabled()
    {
        foreach (var package in packageList)
            package.Read();
    }
}
