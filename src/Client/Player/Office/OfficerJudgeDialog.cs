/*
 * Runs the judging quiz on screen, while ModOfficer keeps its rules, gold and deadline. Show opens
 * the dialog and calls Begin, which counts down and then lets StartJudgement start the quiz and
 * draw the first case. Each ruling goes through Rule to ModOfficer.Answer and presses the seal;
 * OnQuestionFinish then brings the next case. The quiz ends by ModOfficer's timer or by the player
 * quitting, and both ways lead to ShowResult. The dialog stays beneath the result and closes
 * itself in ResumeUI.
 */
using System.Collections;

namespace GameUI;

/// <summary>The court in which the player earns the day's salary by ruling on cases against the clock.</summary>
public sealed class OfficerJudgeDialog : DialogUI
{
    const int GameTime = 45;
    const int CountDown = 3;
    /// <summary>
    /// The run is shown from 5 right rulings on, and the effect plays at each multiple: 5, 10, 15.
    /// </summary>
    const int ComboStep = 5;
    const float TipSeconds = .8f;

    public static BaseUIInfo ThisInfo =
        new(UIType.Dialog_OfficerJudge, ["UI/Dialog/Common/DialogBackGroundNoClick", "UI/Dialog/Official/OfficerJudgeDialog"]);

    public Text txtTimer;
    public Slider sldTimer;
    public Text txtSalary;
    public Tween twnSalary;
    public Text txtCount;
    public Tween twnCount;
    public SceneObject goCountDown;

    /// <summary>The call that opens the court after the countdown.</summary>
    public SceneObject goOpening;
    public SceneObject goCase;
    public Text txtCase;
    public Text txtNote;

    /// <summary>The seal that is pressed on a case; when it has landed, the next case comes.</summary>
    public Tween twnSeal;
    public SceneObject goEnd;
    public SceneObject goBack;

    /// <summary>Each of these plays its animation when it is shown.</summary>
    public SceneObject goRightTip;
    public SceneObject goWrongTip;
    public SceneObject goComboEffect;
    public Text txtSalaryUp;
    public Text txtSalaryDown;
    public Text txtCombo;
    public JudgeCoinEffect coinEffect;

    /// <summary>
    /// Set by Begin, so it must not be read before that.
    /// </summary>
    OfficerData Officer;
    QuestionInfo? question;
    /// <summary>
    /// Drives the display only; the quiz itself ends by the timer that BeginJudge sets in
    /// ModOfficer.
    /// </summary>
    int remainingTime;
    int tempCombo;
    int comboCount;
    int correctCount;
    int wrongCount;
    /// <summary>
    /// Tells ResumeUI whether Begin has run on this dialog; one that was never begun has no rank to
    /// work with and is closed.
    /// </summary>
    bool hasBegun;
    /// <summary>
    /// Set once the salary has been granted. It keeps a countdown that is still running from
    /// starting a quiz, and closes the dialog on return.
    /// </summary>
    bool isGetRewarded;
    /// <summary>
    /// True while the question about leaving is open, so that ShowResult knows whether there is one
    /// to close.
    /// </summary>
    bool NoticeTipOn;

    static ModOfficer Office => Client.Officer;

    /// <summary>The case that waits for its ruling.</summary>
    public JudgeData? Case => Office.IsInJudge && question?.ID == Office.QAID ? question.Judge : null;

    public static void Show(OfficerData currentOfficer)
    {
        if (!FuncLock.Pass(Office.GetFunc()))
            return;
        UI.Dialog.ShowUI<OfficerJudgeDialog>(ThisInfo);
        // The callback of ShowUI would begin again when the player comes back from another menu.
        UI.Dialog.GetBaseUI<OfficerJudgeDialog>(ThisInfo.Type)!.Begin(currentOfficer);
    }

    void Begin(OfficerData officer)
    {
        hasBegun = true;
        Officer = officer;
        ShowChatTip(false);
        txtTimer.Value = $"倒计时：{GameTime}秒";
        txtSalary.Value = $"{officer.Salary:#,0}";
        StartRoutine(CountingDown());
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        if (isGetRewarded || !hasBegun)
            UI.Dialog.CloseUI();
    }

    protected override void OnDestroyed()
    {
        // The clock is registered apart from the dialog's own life, so it has to be taken off
        // here.
        Client.Timer.RemoveUpdateTimer(1, TimeCounting);
        ShowChatTip(true);
    }

    static void ShowChatTip(bool isShown)
    {
        // The chat button may not exist at the moment; then there is nothing to hide or show.
        if (ChatButtonTip.instance)
            ChatButtonTip.instance.Object.Active = isShown;
    }

    IEnumerator CountingDown()
    {
        // Shows 3, 2 and 1 for a second each; with the second for the opening call, the quiz
        // starts after about four seconds.
        for (var count = CountDown; count > 0; count--)
        {
            txtCount.Value = $"{count}";
            twnCount.Replay();
            yield return Wait.RealSeconds(1);
        }
        txtCount.Value = "";
        goOpening.Active = true;
        AudioController.Instance.PlayUISfx(AudioName.Audio_Start_Fight);
        yield return Wait.RealSeconds(1);
        goCountDown.Active = false;
        // The player may have quit and been paid during the countdown, in which case no quiz may
        // start.
        if (!isGetRewarded)
            StartJudgement();
    }

    void StartJudgement()
    {
        remainingTime = GameTime;
        // Must come before the first case is drawn: it sets IsInJudge and QAID, which GetQuesion
        // and Case depend on.
        Office.BeginJudge(GameTime, Client.System.NowTimeStamp, OnTimeUp);
        Client.Timer.AddUpdateTimer(1, TimeCounting); // The court's clock also runs while another menu covers it.
        goCase.Active = true;
        GetQuestionInfo();
    }

    void TimeCounting()
    {
        // Stops at 0, so the display does not go negative while the salary request is under way.
        if (remainingTime == 0)
            return;
        remainingTime--;
        txtTimer.Value = $"倒计时：<size=35>{remainingTime}</size> 秒";
        sldTimer.Value = (float)remainingTime / GameTime;
    }

    void GetQuestionInfo()
    {
        question = Office.GetQuesion();
        txtCase.Value = question.Judge.Description;
        var note = question.Judge.Type == 0 ? UIData.StrColorRed + "证据不足" : UIData.StrColorDarkGreen + "证据确凿";
        txtNote.Value = $"批注：{note}{UIData.StrColorEnd}";
    }

    public void BtnYes() => Rule(true);
    public void BtnNo() => Rule(false);

    void Rule(bool isGuilty)
    {
        // Answer raises QAID, so after ruling on question 1 it is 2 and Case stays null until the
        // next draw. This ignores further clicks while the seal falls, as well as clicks before
        // and after the quiz.
        if (Case == null)
            return;
        // Read before Answer changes the gold. With a salary of 100 and 100 earned, a wrong ruling
        // costs nothing, so no loss is to be shown.
        var wasAboveBase = Office.JudgeGold > Officer.Salary;
        // Hiding the tips first lets them play again when shown. The delayed call has to come
        // after it, because HideTips cancels pending calls.
        HideTips();
        Object.CallLater(this, nameof(HideTips), TipSeconds);
        if (Office.Answer(new(question!.ID, isGuilty)))
            AnswerCorrect();
        else
            AnswerWrong(wasAboveBase);
        txtCombo.Object.Active = tempCombo >= ComboStep;
        txtCombo.Value = $"连判 x{tempCombo}";
        txtSalary.Value = $"{Office.JudgeGold:#,0}";
        twnSalary.Replay();
        goEnd.Active = isGuilty;
        goBack.Active = !isGuilty;
        twnSeal.Object.Active = true;
        twnSeal.Replay();
    }

    public void HideTips()
    {
        // Without this, the delayed call of the previous ruling would hide the tips of the present
        // one too early.
        Object.CancelCalls(this);
        foreach (var tip in (ReadOnlySpan<SceneObject>)[goRightTip, goWrongTip, goComboEffect, txtSalaryUp.Object, txtSalaryDown.Object])
            tip.Active = false;
    }

    public void OnQuestionFinish()
    {
        twnSeal.Object.Active = false;
        // Time may have run out while the seal was falling; then there is no further case to draw.
        if (Office.IsInJudge)
            GetQuestionInfo();
    }

    void AnswerCorrect()
    {
        correctCount++;
        // The run is raised before the comparison, so the best run includes this ruling.
        comboCount = Math.Max(comboCount, ++tempCombo);
        goRightTip.Active = true;
        goComboEffect.Active = tempCombo % ComboStep == 0;
        txtSalaryUp.Value = $"+{Officer.Increase}";
        txtSalaryUp.Object.Active = true;
        coinEffect.InitCoins();
        AudioController.Instance.PlayUISfx(AudioName.Audio_Get_Item);
    }

    void AnswerWrong(bool losesGold)
    {
        wrongCount++;
        // Only the current run is lost; comboCount keeps the best one for the result.
        tempCombo = 0;
        goWrongTip.Active = true;
        txtSalaryDown.Value = $"-{Officer.Decrease}";
        txtSalaryDown.Object.Active = losesGold;
        coinEffect.RemoveCoins();
        AudioController.Instance.PlayUISfx(AudioName.Audio_Show_Lock_Tip);
    }

    public void BtnQuitJudge()
    {
        NoticeTipOn = true;
        NoticeTip.Ask("如果现在退出，只能获得基本俸禄，是否离开？", "否", "是", () => NoticeTipOn = false, () =>
        {
            NoticeTipOn = false;
            // ModOfficer drops the time-up callback when the player quits, so the result comes
            // through this one alone.
            Office.ForceQuitJudge((success, rewards) => ShowResult("获得保底俸禄", success, rewards));
        });
    }

    void OnTimeUp(bool success, List<RewardItemInfo> rewards) => ShowResult("获得判案俸禄", success, rewards);

    /// <summary>The court closes when the player returns to it from the result.</summary>
    void ShowResult(string title, bool success, List<RewardItemInfo> rewards)
    {
        // Time can run out while the player is still being asked about leaving; the question no
        // longer applies then.
        if (NoticeTipOn)
            NoticeTip.Close();
        if (!success)
        {
            // Closes by type rather than the current dialog, since another menu may be covering
            // the court.
            UI.Dialog.CloseDialog(ThisInfo.Type);
            return;
        }
        // Set before the result opens, so that ResumeUI closes the court when the player comes
        // back.
        isGetRewarded = true;
        GetSalaryDialog.Show(title, rewards, correctCount, wrongCount, comboCount);
        Office.SyncComboCount(comboCount);
    }
}
