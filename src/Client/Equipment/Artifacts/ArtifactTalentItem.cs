/*
 * Draws one talent slot and lets the player mark its talent to be kept. SetInfo chooses between
 * the talent and the tip with the level that opens the slot. The marks live in
 * ArtifactBoard.LockedSlots, outside the component, so TalentLockButton changes them through
 * IsLock and then has the board update its own display.
 */
namespace GameUI;

/// <summary>One talent slot of an artifact.</summary>
public sealed class ArtifactTalentItem : Component
{
    public int slotIndex;
    public Image? imgTalentLock;
    public Image imgFrame;
    public Image imgIcon;
    public Text txtName;
    public Text txtDesc;
    public Text txtUnLockTip;
    public SceneObject goLock;

    ArtifactInfo? artifactInfo;

    public ArtifactSkillData? SkillData => artifactInfo?.Skills[slotIndex];

    /// <summary>The artifact's level has opened this slot.</summary>
    public bool IsUnlock => artifactInfo != null && artifactInfo.IsSkillUnlock(slotIndex);

    /// <summary>The player keeps this talent at the next reset.</summary>
    public bool IsLock
    {
        get => ArtifactBoard.LockedSlots.Contains(slotIndex);
        set
        {
            if (!IsUnlock)
                return;
            // Taking the slot out first keeps it from being listed twice: with [0, 2], setting
            // slot 2 to true gives [0, 2] again, and to false [0].
            var others = ArtifactBoard.LockedSlots.FindAll(slot => slot != slotIndex);
            ArtifactBoard.LockedSlots = value ? [.. others, slotIndex] : others;
            UpdateLockButtonState();
        }
    }

    public void SetInfo(ArtifactInfo info)
    {
        artifactInfo = info;
        UpdateLockButtonState();
        // An open slot without a talent also gets the empty frame below, but its tip stays hidden.
        var talent = IsUnlock ? SkillData : null;
        goLock.Active = txtUnLockTip.Object.Active = !IsUnlock;
        txtName.Object.Active = txtDesc.Object.Active = imgIcon.Active = talent != null;
        if (talent == null)
        {
            imgFrame.Sprite = AtlasManager.GetSprite("Frame_FG_RuneStone_0");
            txtUnLockTip.Value = $"升级至{info.GetUnLockLevel(slotIndex)}级后解锁该天赋槽";
            return;
        }
        imgFrame.Sprite = AtlasManager.GetSprite(talent.Rating.NormalFrame);
        imgIcon.Sprite = AtlasManager.GetSprite(talent.Skill.Data.Icon!);
        txtName.Value = talent.Skill.Data.Name ?? "";
        txtDesc.Value = talent.Skill.GetDescription();
    }

    public void UpdateLockButtonState()
    {
        if (imgTalentLock)
            imgTalentLock.Sprite = AtlasManager.GetSprite(IsLock ? "Icon_UI_Talent_Lock" : "Icon_UI_Talent_Unlock");
    }

    public void TalentLockButton()
    {
        var board = ArtifactBoard.instance!;
        // Taking a mark off skips the amount check; only a new mark needs UseLockNum to be below
        // the amount held.
        if (!IsUnlock)
            TextTip.Show("未解锁该天赋，不可使用天赋锁");
        else if (!IsLock && board.UseLockNum() >= Client.Me.TalentLock.Amount)
            NoticeTip.Warn("当前天赋锁不足，是否购买天赋锁？", BuyTalentLockDialog.Show);
        else
        {
            IsLock = !IsLock;
            board.UpdateLockInfo();
        }
    }
}
