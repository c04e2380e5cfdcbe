/*
 * Draws one stage of the road and guards the ways into it. DirectlySetData must run first, as it
 * stores the trial that the other methods read. A tap opens the preview, whose two buttons lead to
 * Challenge and Sweep; each checks the state again and either goes on or tells the player what is
 * in the way.
 */
namespace GameUI;

/// <summary>A stage on a trial chapter's road. A tap shows its rewards and offers a fight or a sweep.</summary>
public sealed class TrialsLevelItem : Component
{
    public Image imgIcon;
    public Image imgFrame;
    public Text labTitle;
    public Text txtLevel;
    public SceneObject goWon;

    TrialInfo info = null!;

    /// <summary>
    /// Built on StateToday, so unlike TrialInfo.CanEnter it is also false on a day when the chapter
    /// is closed.
    /// </summary>
    bool CanEnter => info.StateToday == CampaignEnterState.CanEnter;

    public void DirectlySetData(TrialInfo trial, Vector2 position)
    {
        info = trial;
        Object.Rect!.AnchoredPosition = position;
        labTitle.Value = trial.Data.MapName;
        imgIcon.Sprite = AtlasManager.GetSprite(trial.Data.Icon);
        PlaxoGrey.SetGreyMaterailAll(imgFrame, !trial.Unlocked);
        txtLevel.Value = $"<color={(Client.Me.Level >= trial.Data.EnterLevel ? "green" : "red")}>Lv.{trial.Data.EnterLevel}</color>";
        goWon.Active = trial.IsWin;
    }

    public void BtnEnterTrial()
    {
        // The conditions are passed as functions, which read the state when they are called.
        // Sweeping also needs an earlier win and a sweep function that is not locked; a null
        // function counts as no lock.
        GetItemPreviewDialog.Show(
            $"{info.Data.MapName}  Lv.{info.Data.EnterLevel}",
            info.Data.DropItems.ConvertAll(drop => new ItemAmount(drop.Item, 0)),
            Challenge, "可获得以下物品", "挑战", Sweep, "扫荡",
            isOKShut: () => !CanEnter,
            isCancelShut: () => !CanEnter || !info.IsWin || Client.Trial.GetSweepFunc() is { Unlocked: false });
    }

    void Challenge()
    {
        UIInfo.GetItemPlace = false;
        // GetEnterState tests the lock before the level, so the level tip appears only for an
        // unlocked stage.
        var state = info.StateToday;
        if (state == CampaignEnterState.RequireLevel)
            TextTip.Show($"需要侠士等级达到 {Colored.Red(info.Data.EnterLevel)} 级");
        else if (state != CampaignEnterState.CanEnter)
            CampaignEnterMsg.ShowEnterState(state);
        else if (FightGate.Pass(FightStep.Trial)) // An item's sources lead here past the chapter map.
            FightPrepareBoard.Show(FightPrepareClass.Trials, info);
    }

    void Sweep()
    {
        // Reports the first obstacle only: entry, then the function's lock, then the missing win.
        if (!CanEnter)
            CampaignEnterMsg.ShowEnterState(info.StateToday);
        else if (Client.Trial.GetSweepFunc() is { Unlocked: false } locked)
            ShowLock(locked);
        else if (info.IsWin)
            UseSweepDialog.Show(info);
        else
            TextTip.Show("需要首先通关此关卡");
    }

    static void ShowLock(SystemFunc func)
    {
        if (func.IsVIPFunc)
            NoticeTip.Ask(func.Description, "前往提升", DiamondDialog.Show);
        else
            TextTip.Show(func.Description);
    }
}
