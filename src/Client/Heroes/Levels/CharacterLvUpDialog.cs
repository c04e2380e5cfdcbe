namespace GameUI;

/// <summary>Raises the level of the hero on the hero board.</summary>
public class CharacterLvUpDialog : ExpPotionDialog
{
    public const string ITEM_NAME = "UI/Dialog/Character/CharacterLvUpDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_CharacterLvUp, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]);
    public static CharacterLvUpDialog? instance;

    public CommonHeroIconBase heroIcon;
    public CommonExpBar barExp;
    public Text txtLevel;
    public Text txtExp;
    public HeroGrowth growth;

    /// <summary>Flashes when a level is gained, and hides itself.</summary>
    public SceneObject goLevelUp;

    HeroInfo? heroInfo;

    public static void Show(HeroInfo hero) => UI.Dialog.ShowUI<CharacterLvUpDialog>(ThisInfo, () => selected.Value = null, dialog => dialog.SetData(hero));

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    /// <summary>A dialog that is made anew behind a closed menu gets no hero from its caller.</summary>
    public override void SetData() => SetData(heroInfo ?? CharacterBoard.ShowHeroInfo);

    public void SetData(HeroInfo hero)
    {
        heroInfo = hero;
        SetItemListData();
        RefreshData();
    }

    /// <summary>The player's level, which limits the hero's, may have risen meanwhile.</summary>
    public override void ResumeUI()
    {
        base.ResumeUI();
        if (heroInfo != null)
            RefreshData();
    }

    public void RefreshData()
    {
        var level = heroInfo!.Level;
        heroIcon.SetData(heroInfo);
        txtLevel.Value = $"{level}";
        txtExp.Value = level.ExpText;
        barExp.SetTarget(level + level.Fill, level.Fill);
        growth.Show(heroInfo, level.IsMaxLevel ? 0 : 1, 0);
    }

    public int CalcNeedExpPotionCount() => heroInfo!.Level.CountPotionsToLevelUp(SelectedExpPotion);

    public void BtnUpgrade()
    {
        var before = heroInfo!.Level.Level;
        if (Client.Me.Level.Level < before && heroInfo.Level.IsMaxLevel)
        {
            TextTip.Show(AtLevelCap);
            return;
        }
        Drink(heroInfo, () =>
        {
            RefreshData();
            goLevelUp.Active = heroInfo.Level > before;
            CharacterBoard.instance?.DataUpdate();
            CharacterPage.instance?.SetData(heroInfo);
        });
    }
}
