/*
 * Shows one talent in a list and handles the taps on its upgrade and lock buttons. The list hands
 * a talent to OnSetItemData, which passes it to SetData; the other methods read Info, so SetData
 * must come first. The lock marks live in TalentPage.Locked and not in the cell. An upgrade goes
 * from UpgradeButton through TalentInfo.Upgrade to OnUpgraded, which redraws the whole page.
 */
namespace GameUI;

/// <summary>One talent on the <see cref="TalentPage"/>.</summary>
public sealed class TalentListItem : BaseLoopListItem
{
    public SceneObject goEffectPos;
    public SceneObject txtMax;
    public Text labLevel;
    public Text labEffect;
    public GrowthValue growth;

    /// <summary>Its parent holds the whole price and hides at the highest level.</summary>
    public Text labSoulStoneCost;
    public Image imgLock;
    public Image imgCircleBG;
    public Image butAdd;
    public Text btnTip;
    public CharacterTalentButton butShowInfo;
    public CommonRedPoint redPoint;

    public TalentInfo Info { get; private set; }

    /// <summary>The talent is kept at the next reset.</summary>
    public bool IsLock
    {
        get => TalentPage.Locked.Contains(Info);
        set
        {
            // Taking the talent out first keeps it from standing in the list twice when a locked
            // talent is locked again.
            var others = TalentPage.Locked.FindAll(talent => talent != Info);
            TalentPage.Locked = value ? [.. others, Info] : others;
            UpdateLockButtonState();
        }
    }

    /// <summary>The word for a talent of level 0.</summary>
    internal static string NotUnlocked => UIData.ColorText("未解锁", UIData.DarkRedForText);

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        if (obj is TalentInfo talent)
            SetData(talent);
    }

    public void SetData(TalentInfo talent)
    {
        Info = talent;
        UpdateLockButtonState();
        Object.Name = $"{talent.Data.ID}";
        // Backgrounds 1 to 3 repeat along the list: index 2 gives 3, and index 3 gives 1 again.
        imgCircleBG.Sprite = AtlasManager.GetSpriteNotAtlas("TalentBG", $"BG_CircleBG{talent.Index % 3 + 1}");
        redPoint.SetData(talent.NotifyMark);
        ShowLevel();
    }

    public override void RefreshData()
    {
        ShowLevel();
        TalentPage.instance!.UpdataUseLock();
    }

    void ShowLevel()
    {
        labSoulStoneCost.Place.Parent!.Object.Active = !Info.IsMaxLevel;
        txtMax.Active = Info.IsMaxLevel;
        labLevel.Value = Info.Unlocked ? $"{Info.Level}" : NotUnlocked;
        // The full-width colon becomes a line break, so "攻击：+8" takes two lines.
        growth.Show(Info, Info.attrName.Replace('：', '\n'), Info.NextEffect is { } next ? GrowthValue.Changed(Info.attrName, next) : null);
        labSoulStoneCost.Value = $"{Info.UpgradeSoulStoneCost:#,0}";
        butShowInfo.Info = Info;
        CheckBtnEnable();
    }

    public void CheckBtnEnable()
    {
        PlaxoGrey.SetGreyMaterail(butAdd, Info.IsMaxLevel);
        PlaxoGrey.SetGreyMaterail(btnTip, Info.IsMaxLevel);
    }

    public void UpdateLockButtonState() => imgLock.Sprite = AtlasManager.GetSprite(IsLock ? "Icon_UI_Talent_Lock" : "Icon_UI_Talent_Unlock");

    public void UpgradeButton()
    {
        if (!Info.Hero.IsUnlocked)
            TextTip.Show("未获得该英雄，不可升级天赋");
        else if (FuncLock.Pass(Client.Hero.GetTalentFunc, isSilent: true))
            Upgrade();
    }

    void Upgrade()
    {
        // CanUpgrade is false at the highest level too, so this test comes first; otherwise a
        // finished talent would lead to the offer of powder.
        if (Info.IsMaxLevel)
            TextTip.Show("当前天赋已是最高级");
        else if (!Info.CanUpgrade)
            TalentPage.OfferPowder();
        else
            Info.Upgrade(OnUpgraded);
    }

    void OnUpgraded(bool success)
    {
        // The cell may be gone by the time the server replies.
        if (!success || !this)
            return;
        // Off and on again restarts an effect that is still active from the last upgrade.
        goEffectPos.Active = false;
        goEffectPos.Active = true;
        AudioController.Instance.PlayUISfx(AudioName.Audio_Exp_Up);
        TalentPage.instance!.RefreshData();
    }

    /// <summary>
    /// Only closing a lock needs a spare one: with 2 held and 2 in use, a third leads to the offer
    /// to buy, while opening one of the two goes through.
    /// </summary>
    public void TalentLockButton()
    {
        var page = TalentPage.instance!;
        if (!Info.Hero.IsUnlocked)
        {
            TextTip.Show("未获得该英雄，不可使用天赋锁");
        }
        else if (!IsLock && page.UseLockNum() >= Client.Me.TalentLock.Amount)
        {
            NoticeTip.Warn("当前天赋锁不足，是否购买天赋锁？", BuyTalentLockDialog.Show);
        }
        else
        {
            IsLock = !IsLock;
            // The setter changes only this cell's icon, so the page has to count again.
            page.UpdataUseLock();
        }
    }
}
