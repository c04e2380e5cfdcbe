/*
 * Draws one of the player's non-material artifacts and starts the actions on it: activating it,
 * feeding or breaching it, and rerolling its talents. SetData switches between content and empty
 * state, refills the list and calls UpdateInfo, which settles on an artifact and then redraws the
 * separate parts. The chosen artifact and the locked slots are static, so they don't belong to a
 * single board object. Activation and reroll end in callbacks that return to UpdateInfo if the
 * board still exists. Methods that use currentArtifact with "!" rely on UpdateInfo having found
 * one.
 */
namespace GameUI;

/// <summary>Shows one of the player's artifacts on its stand, with all that can be done to it.</summary>
public sealed class ArtifactBoard : DialogUI<ArtifactBoard>
{
    public const string ITEM_NAME = "UI/Dialog/Artifact/ArtifactBoard";
    internal const string NoGoldTip = "金币不足，是否使用万宝窟？";
    internal const string MaxLevelTip = "神器已强化至满级，无法继续铸造";

    public static BaseUIInfo ThisInfo = new(UIType.Menu_Artifact,
        ["UI/Dialog/Common/MenuBackgroundNoClick", UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, ITEM_NAME])
        { SortIndex = 0 };

    public Text txtArtifactName;
    public Text txtBattlePoint;
    public Text txtLevel;
    public Text txtNowExp;
    public Slider sliNowExp;
    public Image imgArtifactRating;
    public RawImage rawArtifactPicture;
    public Text txtStory;
    public Text txtAttribute;
    public SceneObject goActiveTag;
    public Text txtTaltentLockNum;
    public Text txtBtnIntensifier;
    public LoopListContent contentMyArtifacts;
    public ArtifactSkillItem skillItem;
    public List<ArtifactTalentItem> talentItems = [];

    /// <summary>All that needs an artifact, and what stands in its place while the player has only materials.</summary>
    public SceneObject goContent;
    public SceneObject goEmpty;

    /// <summary>
    /// Show hands ShowUI the callback that clears this choice.
    /// </summary>
    static readonly Purpose<ArtifactInfo?> shownArtifact = new(null);
    static readonly Purpose<List<int>> lockedSlots = new([]);

    /// <summary>The talents that the next reset keeps. Only this list knows them.</summary>
    internal static List<int> LockedSlots { get => lockedSlots.Value; set => lockedSlots.Value = value; }

    public ArtifactInfo? currentArtifact { get => shownArtifact.Value; private set => shownArtifact.Value = value; }

    /// <summary>
    /// Built anew at each access, so a caller that needs a consistent view should read it once, as
    /// UpdateInfo does.
    /// </summary>
    static List<ArtifactInfo> Owned => Client.Artifact.GetInfoSortByLevel(0).FindAll(info => !info.Data.IsMat);

    public static void Show()
    {
        if (FuncLock.Pass(Client.Artifact.GetFunc(), isSilent: true))
            UI.Dialog.ShowUI<ArtifactBoard>(ThisInfo, () => shownArtifact.Value = null);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The board may be torn down while the client is not initialised, and Client.Me is only
        // touched when it is.
        if (Client.IsInited)
            Client.Me.Artifact?.SyncBattlePower(null);
    }

    public override void SetData()
    {
        base.SetData();
        // With nothing owned, UpdateInfo returns before drawing, so the old texts stay in
        // goContent, which is hidden here.
        goContent.Active = Owned.Count > 0;
        goEmpty.Active = !goContent.Active;
        SetArtifactList();
        UpdateInfo(currentArtifact);
    }

    /// <param name="info">Null, or one that is gone, chooses the main artifact, or else the best one.</param>
    public void UpdateInfo(ArtifactInfo? info)
    {
        var owned = Owned;
        var shown = owned.Find(artifact => artifact == info) ?? owned.FirstOrDefault();
        // Locks are kept by slot, so they would hit unrelated talents on another artifact. The
        // comparison needs the previous choice and must come before the assignment below.
        // Redrawing the same artifact, as after a reroll, keeps its locks.
        if (shown != currentArtifact)
            LockedSlots = [];
        currentArtifact = shown;
        if (currentArtifact == null)
            return;
        // UpdateSkills gives the talent slots their artifact before UpdateLockInfo counts the
        // locked ones.
        UpdateBaseInfo();
        UpdateSkills();
        RefreshArtifactList();
        UpdateLockInfo();
        UpdateButtons();
    }

    public void UpdateBaseInfo()
    {
        var artifact = currentArtifact!;
        var data = artifact.Data;
        txtArtifactName.Value = data.Name;
        txtBattlePoint.Value = $"{artifact.GetBattlePoint():#,0}";
        txtLevel.Value = $"Lv.{artifact.Level}";
        txtNowExp.Value = artifact.Level.ExpText;
        sliNowExp.Value = artifact.Level.Progress;
        imgArtifactRating.Sprite = AtlasManager.GetSprite(data.Grade.Icon);
        rawArtifactPicture.Texture = AtlasManager.GetTextureNotAtlas(data.Pic.AtlasName, data.Pic.SpriteName);
        txtStory.Value = data.Description;
        txtAttribute.Value = artifact.GetAttrDesc("");
        goActiveTag.Active = artifact.IsMain;
    }

    public void UpdateSkills()
    {
        skillItem.SetInfo(currentArtifact);
        talentItems.ForEach(slot => slot.SetInfo(currentArtifact!));
    }

    public void SetArtifactList() => contentMyArtifacts.Refill(Owned);

    public void RefreshArtifactList()
    {
        // A filled list only has its present entries refreshed; artifacts gained or lost show up
        // through SetArtifactList.
        if (contentMyArtifacts.GetItemList().Length == 0)
            SetArtifactList();
        else
            contentMyArtifacts.RefreshItemData();
    }

    public void UpdateLockInfo()
    {
        var held = Client.Me.TalentLock.Amount;
        // Each locked slot uses one talent lock. With 2 held and 3 slots locked, all three are
        // opened and the text, which counts again, shows x2; with 3 held and 1 locked it also
        // shows x2.
        if (held < UseLockNum())
        {
            TextTip.Show("天赋锁不足，已打开被锁天赋！");
            talentItems.ForEach(slot => slot.IsLock = false);
        }
        txtTaltentLockNum.Value = $"x{held - UseLockNum()}";
    }

    public void UpdateButtons() => txtBtnIntensifier.Value = currentArtifact!.Level.IsMaxExp ? "突破" : "吞噬";

    public int UseLockNum() => talentItems.Count(slot => slot.IsLock);
    /// <summary>
    /// Despite the name, these are slot indexes, not talent IDs.
    /// </summary>
    public int[] LockTalentIDs() => [.. talentItems.Where(slot => slot.IsLock).Select(slot => slot.slotIndex)];

    /// <summary>The talents that a reset will reroll.</summary>
    public List<ArtifactSkillData> UnlockTalents() =>
        [.. talentItems.Where(slot => slot.IsUnlock && !slot.IsLock).Select(slot => slot.SkillData).OfType<ArtifactSkillData>()];

    public void BtnSetMain()
    {
        if (currentArtifact!.IsMain)
            TextTip.Show("当前神器已激活");
        else
            currentArtifact.SetMain(success =>
            {
                if (success)
                    AudioController.Instance.PlayUISfx(AudioName.Audio_Equipment);
                // The answer can arrive after the board is gone. The redraw doesn't depend on
                // success, unlike the sound.
                if (this)
                    UpdateInfo(currentArtifact);
            });
    }

    public void BtnIntensify()
    {
        var level = currentArtifact!.Level;
        if (!level.IsMaxExp)
            ArtifactIntensifierDialog.Show(currentArtifact);
        else if (Client.Artifact.Levels.ContainsKey(level.Level + 1))
            ArtifactBreachDialog.Show(currentArtifact);
        else
            TextTip.Show(MaxLevelTip);
    }

    public void BtnResetSkill()
    {
        var artifact = currentArtifact!;
        switch (artifact.GetResetSkillStatus(LockTalentIDs()))
        {
            case ArtifactResetSkillStatus.IsMat:
                TextTip.Show("材料神器无法洗炼");
                break;
            case ArtifactResetSkillStatus.AllLocked:
                TextTip.Show("天赋已加锁无法洗炼");
                break;
            case ArtifactResetSkillStatus.NoGold:
                UI.Interface.ShowNoGoldTip(NoGoldTip);
                break;
            case ArtifactResetSkillStatus.NoLock:
                NoticeTip.Warn("天赋锁不足，是否购买天赋锁？", BuyTalentLockDialog.Show);
                break;
            case ArtifactResetSkillStatus.OK:
                // The price is the reset count for the present locks times the cost of one, so 3
                // at 100 show 300. ResetSkill reads the locks again when it runs.
                ResetTalentNoticeDialog.Show(UnlockTalents(), artifact.GetResetCount(LockTalentIDs()) * artifact.ResetSkillCost, ResetSkill);
                break;
        }
    }

    void ResetSkill() => currentArtifact!.ResetSkill(LockTalentIDs(), _ =>
    {
        if (!this)
            return;
        // Redraws and closes the notice whatever the result, which the callback ignores.
        UpdateInfo(currentArtifact);
        UI.Dialog.CloseDialog(UIType.Dialog_ResetTalentNotice);
    });

    public void BtnDiscardedTalents()
    {
        // Held in a local so that the dialog opens for the artifact that was asked about, even if
        // another is chosen before the answer.
        var artifact = currentArtifact!;
        artifact.GetReuseSkill(success =>
        {
            if (success && this)
                DiscardedTalentDialog.Show(artifact);
        });
    }

    public void BtnShowRule() => CommonRuleDialog.Show(Client.Artifact.GetFunc()!);
    public void BtnShowBuyTalentLock() => BuyTalentLockDialog.Show();
}
