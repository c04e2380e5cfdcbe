/*
 * Draws a package's icon, price, purchase limit, tags and remaining time, and opens its dialog on
 * request. RefreshData redraws the whole cell from the inherited info, while a timer started in
 * OnEnabled updates only the countdown. Both go through SetLimitTime, which therefore has to cope
 * with a cell that has no package yet.
 */
namespace GameUI;

/// <summary>The cell of one package. The parents of its two tags' texts are their backgrounds.</summary>
public sealed class MallPackageItem : ListCell<MallPackageItemInfo?>
{
    public CommonRedPoint redPoint;
    public MallPrice price;
    public Image imgIcon;
    public Image imgRecommend;
    public Image imgLimitType;
    public Text txtName;
    public Text txtTip;
    public Text txtLimitTime;
    public Text txtRecommend;
    public Text txtLimitType;
    public SceneObject goSoldOut;
    public SceneObject goLimitTime;
    public Color colorNormal;
    public Color colorHot;
    public Outline outRecommend;
    public Outline outLimitType;

    /// <summary>For icons that are portraits of heroes.</summary>
    public Material? HeroHairMat;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Client.Timer.Repeat(this, 1, SetLimitTime);
    }

    public override void RefreshData()
    {
        if (info == null)
        {
            Log.Error("Mall Package Info is Null!");
            return;
        }
        redPoint.SetData(info.NotifyMark);
        imgIcon.Sprite = AtlasManager.GetSprite(info.Icon);
        imgIcon.Material = info.Icon.SpriteName.Contains("Hero") ? HeroHairMat : null;
        txtName.Value = info.Name;
        price.SetData(info);
        // The order matters: a sold-out daily package promises tomorrow, an unlimited one shows
        // its description, and the rest show bought and allowed purchases, such as 限购2/5.
        txtTip.Value = info is { IsSoldOut: true, Type: MallPackageType.Daily } ? "明日可再次购买"
            : info.IsNotLimited ? info.Desc
            : $"限购{info.HasBuyTimes}/{info.TotalBuyTimes}";
        goSoldOut.Active = info.IsSoldOut;
        SetLimitTime();
        SetLimitTag(info);
        SetCornerTag(info);
    }

    /// <summary>
    /// The tag needs both a limit and a type other than Normal; a Normal package with a limit shows
    /// it only in txtTip.
    /// </summary>
    void SetLimitTag(MallPackageItemInfo package)
    {
        var isShared = package.Type == MallPackageType.Server;
        txtLimitType.Place.Parent!.Object.Active = !package.IsNotLimited && package.Type != MallPackageType.Normal;
        txtLimitType.Value = isShared ? "全服限购" : "每日限购";
        outLimitType.Color = isShared ? colorHot : colorNormal;
        imgLimitType.Sprite = AtlasManager.GetSprite(isShared ? "Frame_BG_MallTag2" : "Frame_BG_MallTag1");
    }

    /// <summary>
    /// There is one corner for two messages, and the hot sale wins: a hot package that needs VIP 3
    /// shows 热销, not VIP3.
    /// </summary>
    void SetCornerTag(MallPackageItemInfo package)
    {
        var isHot = package.Status == MallPackageStatus.HotSale;
        txtRecommend.Place.Parent!.Object.Active = isHot || package.NeedVip >= 1;
        txtRecommend.Value = isHot ? "热销" : $"VIP{package.NeedVip}";
        outRecommend.Color = isHot ? colorHot : colorNormal;
        imgRecommend.Sprite = AtlasManager.GetSprite(isHot ? UIData.RedCornerName : UIData.BlueCornerName);
    }

    void SetLimitTime()
    {
        // No package and a sale without end both count as zero time left, which hides the
        // countdown, as does a sale that has ended.
        var left = info is { IsForever: false } ? info.LeftTime() : TimeSpan.Zero;
        goLimitTime.Active = left > TimeSpan.Zero;
        if (goLimitTime.Active)
            txtLimitTime.Value = GetTimeText(left);
    }

    /// <summary>
    /// Uses the largest unit of which more than one is left, rounded to a whole number. 40 hours
    /// are 1.67 days and give 2天, but exactly 24 hours are not more than one day and give 24小时.
    /// </summary>
    public static string GetTimeText(TimeSpan left) =>
        left.TotalDays > 1 ? $"{left.TotalDays:0}天"
        : left.TotalHours > 1 ? $"{left.TotalHours:0}小时"
        : left.TotalMinutes > 1 ? $"{left.TotalMinutes:0}分钟"
        : $"{left.TotalSeconds:0}秒";

    public void ShowPackageInfo() => MallPackageInfoDialog.Show(info);
}
