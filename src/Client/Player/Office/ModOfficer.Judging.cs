using GameUI;

namespace GameClient;

public partial class ModOfficer
{
    public readonly Dictionary<int, JudgeData> Judges = [];

    JudgeData? TmpJudgeData;
    Action<bool, List<RewardItemInfo>>? OnDone;

    /// <summary>When the quiz ends.</summary>
    long dateRecord;

    /// <summary>The id that the next ruling must carry.</summary>
    public int QAID { get; private set; }

    /// <summary>True from the start of a quiz until its salary is collected.</summary>
    public bool IsInJudge { get; private set; }

    /// <summary>The salary that the running quiz has earned so far.</summary>
    public int JudgeGold { get; private set; }

    public List<JudgeData> UseableJudges => [.. Judges.Values.Where(judge => judge.OfficerLevel <= NowOfficer?.Level)];

    /// <summary>Today's salary has not been collected yet.</summary>
    public bool IsGetSalaryable
    {
        get => Client.System.DailyValue["IsGetSalaryAble"].OptBool(true);
        set => Client.System.DailyValue["IsGetSalaryAble"] = value;
    }

    public bool IsBeginJudgeable => NowOfficer != null && IsGetSalaryable && !IsInJudge;

    /// <param name="GameTime">Seconds.</param>
    /// <param name="time">The server time of the start.</param>
    /// <param name="onDone">Gets the salary when the time is up; it is not called when the player leaves early.</param>
    public void BeginJudge(int GameTime, long time, Action<bool, List<RewardItemInfo>>? onDone)
    {
        if (!IsBeginJudgeable)
            TextTip.Show("不满足判案条件");
        Client.Timer.RemoveTimer(dateRecord, EndJudge);
        IsInJudge = true;
        QAID = 1;
        JudgeGold = NowOfficer!.Salary;
        OnDone = onDone;
        dateRecord = time + GameTime;
        Client.Timer.AddWait(dateRecord, EndJudge);
    }

    /// <summary>Draws a case, never the same one twice in a row while there are others.</summary>
    public QuestionInfo GetQuesion()
    {
        if (!IsInJudge)
            TextTip.Show("不在判案中,不能取得问题");
        var cases = UseableJudges;
        if (cases.Count > 1 && TmpJudgeData != null)
            cases.Remove(TmpJudgeData);
        TmpJudgeData = cases[RandomStream.Looks.Range(0, cases.Count)];
        return new(QAID, TmpJudgeData);
    }

    /// <summary>Returns whether the ruling was right.</summary>
    /// <exception cref="InvalidOperationException">No quiz is running, or the case has had its ruling.</exception>
    public bool Answer(AnswerInfo answer)
    {
        if (!IsInJudge || answer.ID != QAID)
            throw new InvalidOperationException("不在判案中或者回答ID与题目ID不符，不能回答");
        QAID++;
        var rank = NowOfficer!;
        var isRight = answer.Answer == (TmpJudgeData!.Type == 1);
        JudgeGold = isRight ? JudgeGold + rank.Increase : Math.Max(rank.Salary, JudgeGold - rank.Decrease);
        return isRight;
    }

    public void EndJudge() => CollectSalary(JudgeGold, OnDone);

    /// <summary>Ends the quiz early, for the base salary.</summary>
    public void ForceQuitJudge(Action<bool, List<RewardItemInfo>>? onDone)
    {
        Client.Timer.RemoveTimer(dateRecord, EndJudge);
        OnDone = null;
        CollectSalary(NowOfficer!.Salary, onDone);
    }

    public void SyncComboCount(int count) => Client.DataPack.Request("Officer", "SyncComboCount", [count]);

    void CollectSalary(int amount, Action<bool, List<RewardItemInfo>>? done)
    {
        var count = Client.System.OnlyToday<bool>(isLeft => IsGetSalaryable = isLeft);
        Client.DataPack.Request("Officer", "ReceiverSalary", [amount], reply =>
        {
            Client.Me.Gold.ChangeValue(amount);

            // A player who leaves during the countdown may be answered after the quiz has begun.
            Client.Timer.RemoveTimer(dateRecord, EndJudge);
            ClearJudge();
            count(reply[0].OptBool(false));
            Client.EventMgr.SendEvent(EventEnum.Office_GetSalary);
        }, success =>
        {
            if (!success)
                ClearJudge();
            done?.Invoke(success, [new(Client.Me.Gold.Data.ID, amount)]);
        });
    }

    void ClearJudge()
    {
        IsInJudge = false;
        JudgeGold = QAID = 0;
        TmpJudgeData = null;
    }
}
