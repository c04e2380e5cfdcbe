using System.Collections;

namespace GameUI;

/// <summary>The six spirit stone slots around the hero, and the step to the next rating.</summary>
public sealed class PrimordialPage : CharacterBoardPage<PrimordialPage>, IUpToDate
{
    const int PictureCount = 12;
    const string MaxRatingText = "英雄已满阶";

    /// <summary>What a whole number may lack after the bonus has been added and taken off again.</summary>
    const float Imprecision = .0003f;

    const string PlainLine = "<Color=#3D7D92FF>{0}</Color><Color=#C65A5EFF>{1}</Color>";
    const string LineWithBonus = PlainLine + " <Color=green>{2}</Color>";

    public List<SpiritIcon> spiritItems = [];
    public HeroFigure figure;
    public Text txtTitle;
    public Text txtBeforeTitle;
    public Text txtAfterTitle;
    public Text txtBtnName;
    public Text txtCoinCost;
    public Text txtStoneCost;
    public Text txtBefore;
    public Text txtAfter;
    public Image imgBtnOneKeyEquip;
    public Image imgBtnUpgrade;
    public RawImage rawBack;

    /// <summary>Fades the picture out before it changes.</summary>
    public TweenAlpha tweenAlpha;
    public CommonRedPoint redPointUpgrade;

    ItemEffect? itemEffect;
    HeroInfo heroInfo;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Client.EventMgr.Listen(this, OnAmountChange, EventEnum.Item_AmountChange);
    }

    /// <summary>What is left of the break stones arrives after the answer to a rating-up.</summary>
    void OnAmountChange(EventEnum type, object[] args)
    {
        if (args is [int item, ..] && item == heroInfo?.Rating.CostItem.ID)
            ShowChanges();
    }

    public void ShowChanges()
    {
        if (heroInfo is { SpiritStones.Count: > 0 })
            ShowProgress();
    }

    public override void SetData(HeroInfo hero) => SetData(true);

    /// <param name="isFromEnable">The page has just been shown and needs its picture.</param>
    public void SetData(bool isFromEnable)
    {
        heroInfo = CharacterBoard.ShowHeroInfo;
        if (heroInfo is not { SpiritStones.Count: > 0 })
            return;
        figure.Hero = heroInfo.Data.Data.Prefab;
        ShowProgress();
        if (isFromEnable)
        {
            if (heroInfo.Rating.BackIndex == -1)
                heroInfo.Rating.BackIndex = RandomStream.Looks.Range(0, PictureCount);
            ShowPicture(heroInfo.Rating.BackIndex);

            // The page may have been hidden in the middle of a fade.
            tweenAlpha.Active = false;
            tweenAlpha.Sample(0, false);
        }
        SetEffect();
        CheckUpgrade(heroInfo.EquitAllSpiritStones);
    }

    /// <summary>Shows the slots, the prices and the buttons as they are now.</summary>
    internal void ShowProgress()
    {
        var rating = heroInfo.Rating;
        foreach (var (icon, stone) in spiritItems.Zip(heroInfo.SpiritStones))
            icon.SetInfo(stone);
        txtBtnName.Value = rating.IsMaxRating ? "满阶" : "突破";
        txtTitle.Value = txtBeforeTitle.Value = rating.Data.Name ?? "";
        txtAfterTitle.Value = rating.IsMaxRating ? "满阶" : rating.NextData.Name ?? "";
        txtCoinCost.Place.Parent!.Object.Active = !rating.IsMaxRating;
        txtCoinCost.Value = Price(rating.Data.GoldCost, Client.Me.Gold.NowValue >= rating.Data.GoldCost);
        txtStoneCost.Value = Price(rating.Data.BreakCost, rating.CostItem.NowAmount >= rating.Data.BreakCost);
        PlaxoGrey.SetGreyMaterailAll(imgBtnUpgrade, !rating.CanUpgradeRating);
        PlaxoGrey.SetGreyMaterailAll(imgBtnOneKeyEquip, heroInfo.CanEquipSpiritStones.Count == 0);
        DisplayAttr(heroInfo);
        redPointUpgrade.SetData(rating.NotifyMark);
    }

    static string Price(int cost, bool isAffordable) => $"{(isAffordable ? UIData.StrColorDarkGreen : UIData.StrColorRed)}x{cost:#,0}{UIData.StrColorEnd}";

    /// <summary>
    /// Shows the attributes with the bonus of the present rating and with that of the next. The bonus takes up the fractions, so that
    /// both parts add up to the hero's attributes and no rating-up seems to lower the first one.
    /// </summary>
    public void DisplayAttr(HeroInfo hero)
    {
        var rating = hero.Rating;
        var exact = hero.BaseAttr + hero.PlusAttr - rating.Data.Attr + Imprecision;
        var own = exact.ToInt();
        txtBefore.Value = rating.Rating == 0
            ? PrimaryAttr.ToStringSimple(PlainLine, hero.TotalAttr).TrimEnd()
            : PrimaryAttr.ToStringSimple(LineWithBonus, own, hero.TotalAttr - own).TrimEnd();
        txtAfter.Value = rating.IsMaxRating
            ? MaxRatingText
            : PrimaryAttr.ToStringSimple(LineWithBonus, own, (exact + rating.NextData.Attr).ToInt() - own).TrimEnd();
    }

    public void UpgradeRating()
    {
        if (!heroInfo.IsUnlocked)
        {
            TextTip.Show("该英雄还未被召唤");
            return;
        }
        var rating = heroInfo.Rating;
        switch (rating.GetUpgradeState())
        {
            case HeroRatingUpgradeState.MaxRating:
                TextTip.Show(MaxRatingText);
                break;
            case HeroRatingUpgradeState.NoRuneStone:
                TextTip.Show("英雄元神镶嵌齐全才可进阶");
                break;
            case HeroRatingUpgradeState.NoGold:
                UI.Interface.ShowNoGoldTip("金币不足，是否使用万宝窟？");
                break;
            case HeroRatingUpgradeState.NoStone:
                TextTip.Show("突破玉不足！");
                ItemInfoTipDialog.Show(rating.CostItem);
                break;
            case HeroRatingUpgradeState.CanUpgrade:
                var stones = Price(rating.Data.BreakCost, true);
                var gold = Price(rating.Data.GoldCost, true);
                NoticeTip.Warn($"进阶需要花费 突破玉 {stones} 和 金币 {gold}，是否确认继续？", () => RaiseRating(rating));
                break;
        }
    }

    void RaiseRating(HeroRating rating)
    {
        rating.UpgradeRating((success, before, after) =>
        {
            if (!success || !this)
                return;
            CharacterBoard.ShowHeroOldRating = before;
            CharacterBoard.ShowHeroNewRating = after;
            CharacterBoard.instance!.ShowHeroRatingUpEffect(true);
            RatingUpDialog.Show(rating.Hero, before!.Rating, after!.Rating);
            SetData(false);
        });
    }

    public void BtnOneKeyEquip()
    {
        if (heroInfo.CanEquipSpiritStones is not { Count: > 0 } stones)
        {
            // The stones may be at hand while the hero's level is still too low for them.
            var waiting = heroInfo.SpiritStones.Find(stone => stone.GetEquipState() == SpiritEquipState.RequireLevel);
            TextTip.Show(waiting != null ? SpiritIcon.RequiredLevel(waiting) : "当前没有元神石可以镶嵌");
            return;
        }
        heroInfo.EquipSpirit(stones, success =>
        {
            if (!success || !this)
                return;
            AudioController.Instance.PlayUISfx(AudioName.Audio_Equipment);
            SetData(false);
        });
    }

    public void BtnShowRule() => CommonRuleDialog.Show(Client.Hero.GetRatingFunc!);

    /// <summary>A patch point for scripts.</summary>
    /// <param name="isUpgrade">All slots are filled.</param>
    public void CheckUpgrade(bool isUpgrade) { }

    /// <summary>Fades to another one of the pictures.</summary>
    public void ChangeRawBack()
    {
        var index = (heroInfo.Rating.BackIndex + RandomStream.Looks.Range(1, PictureCount)) % PictureCount;
        heroInfo.Rating.BackIndex = index;
        RemoveEffect();
        StopRoutine();
        StartRoutine(OnRawBackChange(index, tweenAlpha.Duration));
    }

    public IEnumerator OnRawBackChange(int index, float delayTime)
    {
        tweenAlpha.Play();
        yield return Wait.Seconds(delayTime);
        ShowPicture(index);
        tweenAlpha.Play(forward: false);
        yield return Wait.Seconds(delayTime);
        SetEffect();
    }

    void ShowPicture(int index) => rawBack.Texture = AtlasManager.GetTextureNotAtlas("Primord", $"Primord_{index}");

    public void SetEffect()
    {
        if (!itemEffect)
            itemEffect = (ItemEffect)Object.GetOrAdd<ItemHeroEffectAutoLoad>().LoadEff(true, rawBack.Place);
        itemEffect.SimpleFlowEffect(rawBack, 1);
    }

    public void RemoveEffect()
    {
        if (itemEffect)
            itemEffect.RemoveFlowEffect(rawBack);
    }
}
