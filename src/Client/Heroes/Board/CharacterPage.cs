/*
 * Draws the shown hero and answers the buttons of the page. SetData is the full redraw, also run
 * by the level and mantra events, and it stores the hero in heroInfo, which the equipment code and
 * the button handlers then use. Narrower paths redraw less: OnCalcProperty only the attributes,
 * ShowChanges only the equipment, star-up controls and experience text. The handlers check
 * ownership where it matters and then open the dialog.
 */
namespace GameUI;

/// <summary>The first page of the hero board: the hero on stage with stars, level and equipment.</summary>
public partial class CharacterPage : CharacterBoardPage<CharacterPage>, IUpToDate
{
    const float ExpBarTime = .1f;

    public CharacterRotate characterRotate;
    public Text txtBattlePower;
    public Text txtLevel;
    public Text txtExp;
    public Text txtLife;
    public Text txtAttack;
    public Text txtArmor;
    public Text txtCareer;
    public Text txtEthinc;
    public Image imgCareer;
    public Image imgFrame;
    public Image imgEthinc;

    /// <summary>These two images are the roots of their buttons.</summary>
    public Image imgLevelUp, imgFuseButton;
    public Button btnAllEquip;
    public Button btnAllUnEquip;
    public CommonExpBar expBar;
    public SceneObject? goStarPos;
    public HeroDevelopButton developButton;
    public Place posValueUpTip;

    /// <summary>The parts that only an owned hero shows.</summary>
    public List<SceneObject> noHeroHide = [];
    public CommonRedPoint UpgradeRedPoint;
    public bool IsUpgardeHero = true;

    readonly RankStars stars = new();
    /// <summary>
    /// Null until SetData gets a hero while the page is active; a later null leaves the last hero
    /// in place.
    /// </summary>
    HeroInfo? heroInfo;

    protected override void OnCreated()
    {
        base.OnCreated();
        Client.EventMgr.Listen(this, RefreshData, EventEnum.Hero_UpgradeLevel, EventEnum.Hero_UpgradeMantraBuff);
        Client.EventMgr.Listen(this, OnCalcProperty, EventEnum.Hero_CalcProperty);
    }

    /// <summary>
    /// SetData puts the model back on stage through ShowSingleHero.
    /// </summary>
    protected override void OnDisabled() => characterRotate.HidHero();

    public void RefreshData(EventEnum type, params object[] args) => SetData(CharacterBoard.ShowHeroInfo);

    void OnCalcProperty(EventEnum type, params object[] args)
    {
        // Compares references, so the recalculation of another hero changes nothing here.
        if (args[0] == heroInfo)
            ShowAttributes(heroInfo);
    }

    /// <summary>A hidden page waits until it is shown.</summary>
    public override void SetData(HeroInfo? hero)
    {
        if (hero == null || !Object.ActiveInTree)
            return;
        // Must come before SetEquip, which reads the field and not the parameter.
        heroInfo = hero;
        var kind = hero.Data.Data;
        UpgradeRedPoint.SetData(hero.UpgradeNotifyMark);
        SetEquip();
        SetStars(hero.Rank);
        ShowAttributes(hero);
        txtLevel.Value = $"等级：{hero.Level}";
        expBar.Init(hero.Level, hero.Level.Fill, ExpBarTime);
        txtExp.Value = hero.Level.ExpText;
        // The last digit of the icon's ID picks the sprite: 23 gives "Icon_Career_3".
        imgCareer.Sprite = AtlasManager.GetSprite(kind.Career.Icon.AtlasName, $"Icon_Career_{kind.Career.Icon.ID % 10}");
        txtCareer.Value = kind.Career.Name;
        // The sprite's name holds the enum's number, so renumbering the enum would change the
        // picture.
        imgEthinc.Sprite = AtlasManager.GetSprite($"Icon_Ethnic_{(int)hero.Data.Ethnic}");
        txtEthinc.Value = hero.Data.EthincName + "族";
        imgFrame.Sprite = AtlasManager.GetSprite(kind.Icon.Frame);
        characterRotate.ShowSingleHero(kind);
        ShowStarUp(hero);
    }

    /// <summary>The hero's pieces change in the tips and lists over this page, and the bag also while the heroes fight on behind it.</summary>
    void IUpToDate.ShowChanges()
    {
        if (heroInfo == null)
            return;
        SetEquip();
        ShowStarUp(heroInfo);
        txtExp.Value = heroInfo.Level.ExpText; // The player's own level may have made room for more.
    }

    void ShowStarUp(HeroInfo hero)
    {
        developButton.SetRedPiont(hero);
        // Hides the button only for a lock that exists and is still closed; a null lock counts as
        // open.
        imgFuseButton.Object.Active = Client.Hero.GetUpRankFunc is not { Unlocked: false };
        PlaxoGrey.SetGreyMaterailAll(imgFuseButton, !hero.CanFuse);
    }

    void ShowAttributes(HeroInfo hero)
    {
        // The format groups thousands and rounds to whole numbers: 12345.6 becomes 12,346, and
        // zero stays 0.
        txtBattlePower.Value = $"{hero.BattlePoint:#,0}";
        txtLife.Value = $"{hero.TotalAttr.Life:#,0}";
        txtAttack.Value = $"{hero.TotalAttr.Attack:#,0}";
        txtArmor.Value = $"{hero.TotalAttr.Armor:#,0}";
    }

    public void SetStars(int rank) => stars.Show(goStarPos, rank);

    public void SetHeroUnlocked(bool isUnlocked)
    {
        foreach (var slot in equIcons)
            slot.Object.Active = isUnlocked;
        txtBattlePower.Place.Parent!.Object.Active = isUnlocked;
    }

    public void SetUpgradeHeroBtnDisable(bool isDisable)
    {
        PlaxoGrey.SetGreyMaterailAll(imgLevelUp, isDisable);
        IsUpgardeHero = !isDisable;
    }

    public void ShowValueUpTip(string text, bool clear) => ShowValueTips(text, clear, "ValueUpTipItem");

    /// <summary>The texts of bonuses have a plus of their own, which a loss must not show.</summary>
    public void ShowValueDownTip(string text, bool clear) => ShowValueTips(text.Replace("+", ""), clear, "ValueDownTipItem", "-");

    void ShowValueTips(string text, bool clear, string template, string sign = "")
    {
        // Without clearing, the new lines join those still floating from an earlier change.
        if (clear)
            posValueUpTip.Object.DestroyChildren();
        // From ShowValueDownTip, "+120\n+30\n" arrives as "120\n30\n" and gives the tips "-120"
        // and "-30", with indexes 0 and 1 that stagger their start.
        var lines = text.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        for (var i = 0; i < lines.Length; i++)
            UI.LoadMenuAsInstance(posValueUpTip, template).Get<ValueUpTipItem>()!.SetItemData(sign + lines[i], i);
    }

    bool CheckOwned(string refusal)
    {
        // A missing hero is refused like a locked one, so after true the callers may use heroInfo
        // without a null check.
        if (heroInfo is { IsUnlocked: true })
            return true;
        TextTip.Show(refusal);
        return false;
    }

    public void ShowMantra()
    {
        if (CheckOwned("该英雄未解锁"))
            MantraDialog.Show(heroInfo!);
    }

    public void ShowComboSkill() => HeroComboSkillDialog.Show(heroInfo!.Data);
    public void ShowAttribute() => HeroAttrDetailDialog.Show(heroInfo!);
    public void BtnShowEthincRule() => EthincRuleDialog.Show();

    public void ShowUpLevel()
    {
        // Ownership is tested first, so a locked hero gets the tip, while a disabled level-up ends
        // silently.
        if (CheckOwned("该英雄未解锁") && IsUpgardeHero)
            CharacterLvUpDialog.Show(heroInfo!);
    }

    public void BtnHeroFuse()
    {
        if (!FuncLock.Pass(Client.Hero.GetUpRankFunc, isSilent: true))
            return;
        // The tip answers for a missing hero, a locked one and one that can't fuse alike.
        if (heroInfo is { CanFuse: true, IsUnlocked: true })
            HeroFuseDialog.Show(heroInfo);
        else
            TextTip.Show("当前英雄不可以升星");
    }
}
