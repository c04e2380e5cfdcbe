/*
 * Takes the board from a boss fight to the next stage. FightButton chooses between stopping a run,
 * moving on and challenging; single fights and runs both begin in FightBoss, and EnterNextLevel
 * passes its checks before Start. The campaign's events return through the handlers at the end,
 * which use InitInfo to reread the current stage and redraw. The methods share campaignInfo, which
 * InitInfo and StopAutoFight replace.
 */
namespace GameUI;

// Challenging the boss, by hand or in a run of automatic fights, and moving on to the next stage.
public sealed partial class AdventurePlayBoard
{
    public void FightButton()
    {
        if (Campaign.IsVipAutoFightBoss)
            NoticeTip.Ask("是否关闭自动连续挑战", () =>
            {
                StopAutoFight();
                Campaign.ResetAutoFightBossInfo(false);
            });
        else if (campaignInfo.IsKillBoss)
            EnterNextLevel();
        else
            EnableAutoFightBoss();
    }

    /// <summary>
    /// Leads to the screen of a boss fight that has begun without it. A run begins its fights by itself, and a dialog or a talk may
    /// lie over this board then.
    /// </summary>
    void ShowFight()
    {
        if (!Campaign.IsFightBoss || UI.Dialog.CurrentDialog != UIType.None || !Greetings.IsFree)
            return;
        Greetings.GuardPresses();
        FightBossBoard.Show(Campaign.GetNowHookCampaign());
    }

    void StopAutoFight()
    {
        Campaign.VipAutoFightBosssLeftTimes = 0;
        // Makes AskAutoFight show its dialog again before the next run.
        Campaign.IsRemindAutoFight = true;
        campaignInfo = Campaign.GetNowHookCampaign()!;
        UpdateFightBossInfo();
    }

    /// <summary>Starts one fight against the boss, if the player may.</summary>
    public void EnableAutoFightBoss()
    {
        if (!FightGate.Pass(FightStep.ChallengeBoss))
            return;
        if (IsCoolingDown)
            TextTip.Show("等待挑战CD结束再来挑战吧！");
        else
            FightBoss();
    }

    public void FightBoss()
    {
        if (Client.MainTask.TalksBefore(campaignInfo) is { Count: > 0 } talks)
        {
            // FightBoss passes itself on as the continuation and checks for talks again when
            // called back, so the fight goes ahead only when TalksBefore has none left.
            new EarlyTalk(talks, FightBoss).OnNextTalk();
            return;
        }
        AudioController.Instance.PlayUISfx(bossSound);
        // A boss wave that is already on doesn't open the board a second time.
        if (campaignInfo.WaveInfo is not { IsFightBoss: true })
            FightBossBoard.Show(campaignInfo);
        UpdateMusic();
    }

    /// <summary>The button for automatic fights: it stops a run, or asks before it starts one.</summary>
    public void AskAutoFight()
    {
        if (Campaign.IsVipAutoFightBoss)
            FightButton();
        else if (!Campaign.IsRemindAutoFight)
            EnableAutoFight();
        else
            EnableAutoFightDialog.Show($"从「{campaignInfo.Data.MapName}」起，最多连续挑战{Campaign.VipAutoFightBossTotalTimes}关的大妖，打赢就前往下一关，战败时停下。", () =>
            {
                UI.Dialog.CloseUI();
                EnableAutoFight();
            }, UI.Dialog.CloseUI);
    }

    public void EnableAutoFight()
    {
        if (Campaign.BoxCount >= 1)
        {
            TextTip.Show("请领完当前战利品再来自动挑战吧");
            return;
        }
        // Passing can use up a cleared isAutoFightLimit, which is set back to true. Asking after
        // the box check keeps it for the next try if boxes are still waiting.
        if (!StoryAllowsAutoFight())
            return;
        var value = Client.Me.AdventureValue;
        // The points for the whole run must be there at the start: 10 fights at 5 points each
        // would need 50, and 49 would be refused.
        if (value.NowValue < Campaign.VipAutoFightBossTotalTimes * value.CostAmout)
        {
            TextTip.Show("探索次数不足，等待恢复或去购买吧！");
            BuyAdvValueDialog.Show();
            return;
        }
        // Set before EnableFightButton, which writes this number into the counter on the button.
        Campaign.VipAutoFightBosssLeftTimes = Campaign.VipAutoFightBossTotalTimes;
        FightBoss();
        EnableFightButton(true);
    }

    public void EnterNextLevel()
    {
        if (!FightGate.Pass(FightStep.EnterStage))
            return;
        if (campaignInfo.NextCampaign is not { } next)
        {
            if (!ClaimsStory())
                TextTip.Show("当前已是最后一关");
            return;
        }
        if (Campaign.BoxCount >= 1)
        {
            // Once the reward is collected the method runs again from the top, so the gate and the
            // stage are checked anew.
            NoticeTip.Ask("是否领取当前战利品并进入下一关？", "领取", () => onlineAddtiveReward.GetReward(_ => EnterNextLevel()));
            return;
        }
        // A claim ends this press. The story's level demand applies only to a next stage whose
        // boss is unbeaten.
        if (ClaimsStory() || !next.IsKillBoss && !StoryAllowsNewStage())
            return;
        UIInfo.battleLevel = next;
        switch (next.GetEnterState())
        {
            case CampaignEnterState.RequireBattlePoint:
                var needed = Colored.DarkGreen(CommonUtil.Grouped(next.Data.BattlePoint));
                NoticeTip.Ask($"下一关卡建议战斗力为{needed}，队伍当前战斗力为{Campaign.Team.TotalBattlePoint:#,0}，是否决定前往？", () => Start(next));
                break;
            case CampaignEnterState.CanEnter:
                Start(next);
                break;
            case var refusal:
                CampaignEnterMsg.ShowEnterState(refusal);
                break;
        }
    }

    void Start(CampaignInfo next)
    {
        // Kept in a local because the start event makes InitInfo replace campaignInfo, and the tip
        // needs both stages.
        var last = campaignInfo;
        AudioController.Instance.PlayUISfxWithPauseBgm(AudioName.Audio_Start_Fight);
        next.StartGame(started =>
        {
            // The board may have been destroyed before the answer arrives.
            if (started && this)
                smallHookTip.Show(last, next);
        });
    }

    void OnStageStart(EventEnum type, object[] args) => InitInfo();

    void OnGameWin(EventEnum type, object[] args) => EndFight(won: true);

    void OnGameFail(EventEnum type, object[] args)
    {
        if (Campaign.IsVipAutoFightBoss)
            StopAutoFight();
        EndFight(won: false);
    }

    /// <summary>
    /// A cancelled fight counts as neither won nor lost, so the previous result stays.
    /// </summary>
    void OnBossFightCancelled() => EndFight(isFightBossWin);

    void EndFight(bool won)
    {
        // Must precede InitInfo, which reaches SetButtonEffect: after a defeat the button of a
        // beaten stage doesn't glow.
        isFightBossWin = won;
        InitInfo();
    }
}
