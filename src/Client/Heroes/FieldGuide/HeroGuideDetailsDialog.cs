/*
 * Fills a dialog with one hero: icon, figure, attributes, name, skills and the ways to win its
 * soul stones. Show opens it and passes the hero to SetData, which stores it for the skill icons
 * and for later taps on them. The height measured at creation is the basis of each later fit of
 * the window.
 */
namespace GameUI;

/// <summary>A preview of a hero of the field guide, and where its soul stones can be won.</summary>
public class HeroGuideDetailsDialog : DialogUI
{
    const string Format = "<Color=#31637AFF>{0}</Color><Color=#31637AFF>{1}</Color>";

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_HeroGuideDetails, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Character/HeroGuideDetailsDialog"])
    {
        IsNotCloseClear = true,
    };

    /// <summary>The attributes beside the hero need this much.</summary>
    const float Lowest = 600;

    public SceneObject window;
    public CommonHeroIconBase heroIcon;
    public HeroFigure figure;
    public Text txtAttr;
    public Text txtName;
    public List<CommonItemIcon> Skills = [];
    public GetWayContent getWay;
    public Image imgEthinc;

    HeroInfo? info;
    float fullHeight;

    public static void Show(HeroInfo heroInfo) => UI.Dialog.ShowUI<HeroGuideDetailsDialog>(ThisInfo, dialog => dialog.SetData(heroInfo));

    protected override void OnCreated()
    {
        base.OnCreated();
        // Taken before the first resize, so that showing one hero after another doesn't shrink the
        // window further each time.
        fullHeight = window.Rect!.Height;
    }

    public void SetData(HeroInfo? heroInfo)
    {
        if (heroInfo == null)
            return;
        info = heroInfo;
        heroIcon.SetData(info);
        figure.Hero = info.Data.Data.Prefab;
        imgEthinc.Sprite = AtlasManager.GetSprite($"Icon_Ethnic_{(int)info.Data.Ethnic}");
        txtAttr.Value = PrimaryAttr.ToString(Format, info.BaseAttr, info.PlusAttr);
        txtName.Value = info.RatedName(" + ");
        // A kind without a soul stone passes null here.
        getWay.SetData(info.Data.Data.SoulStone?.GetWayInfo.GetWayList());
        // With a full height of 900, 200 free gives 700, while 400 free would give 500 and is
        // raised to 600.
        window.Rect!.Height = Math.Max(Lowest, fullHeight - getWay.FreeHeight);
        SetSkill();
    }

    public void SetSkill() => SkillIcons.Fill(Skills, info!.Skills);

    public void OnSkillsClick(int index) => SkillTipDialog.Show(info!.Skills[index]);
}
