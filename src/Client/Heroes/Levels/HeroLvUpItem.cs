/*
 * Draws one hero's row and passes its level-up button on to the open dialog. OnSetItemData binds
 * the entry and initialises the bar, then SetItemData fills in the rest. RefreshData repeats only
 * the second step, so after a drink the bar gets a new target without another Init. The button and
 * the potion count go through HeroLvUpDialog.instance and need that dialog to exist.
 */
namespace GameUI;

/// <summary>A hero's row in the <see cref="HeroLvUpDialog"/>.</summary>
public class HeroLvUpItem : BaseLoopListItem
{
    public CommonHeroIconBase heroIcon;
    public Text labName;
    public Text labLevel;
    public Text txtPower;
    public Text txtExp;

    /// <summary>Shows <see cref="txtPower"/> and the power at the next level.</summary>
    public GrowthValue growth;
    public CommonExpBar ExpBar;

    /// <summary>The root of the level-up button.</summary>
    public Image imgLvUpButton;
    public Button btnLvUp;
    public CommonRedPoint redPoint;
    public SceneObject goWorking;

    public HeroLvUpData data { get; private set; } = null!;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        data = (HeroLvUpData)obj!;
        ExpBar.Init(data.info.Level, data.info.Level.Fill, .1f);
        SetItemData();
    }

    public override void RefreshData() => SetItemData();

    public void SetItemData()
    {
        var hero = data.info;
        Object.Name = $"{hero.Data.ID}";
        heroIcon.SetData(hero);
        labName.Value = hero.RatedName("+");
        labLevel.Value = $"Lv.{hero.Level}";
        txtExp.Value = hero.Level.ExpText;
        // Level plus fill gives one rising number: level 12 with 30 of 120 experience gives 12.25
        // and a fill of .25.
        ExpBar.SetTarget(hero.Level + hero.Level.Fill, hero.Level.Fill);
        PlaxoGrey.SetGreyMaterailAll(imgLvUpButton, hero.Level.IsMaxLevel);
        btnLvUp.Object.Tag = hero.Level.IsMaxLevel ? "" : "first";
        // At the cap there is no next level to foresee, so null is passed for the second power.
        growth.Show(hero, $"{hero.BattlePoint:#,0}", hero.Level.IsMaxLevel ? null : $"{hero.Foresee(1, 0).BattlePoint:#,0}");
        redPoint.SetData(hero.NotifyMark);
        goWorking.Active = hero.IsInHook;
    }

    public int CalcNeedExpPotionCount() => data.info.Level.CountPotionsToLevelUp(HeroLvUpDialog.instance!.SelectedExpPotion);
    /// <summary>
    /// Drink calls RefreshHeroData only after the potions were used successfully, so a refused
    /// press leaves the rows as they are.
    /// </summary>
    public void BtnUpgrade() => HeroLvUpDialog.instance!.Drink(data.info, HeroLvUpDialog.instance.RefreshHeroData);
    public void ShowHeroInfo() => CharacterBoard.Show(data.info);
}
