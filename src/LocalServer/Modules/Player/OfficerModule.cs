using Server.Game;

namespace Server.Modules;

sealed class OfficerModule : Module
{
    /// <summary>A ruling's seal takes a third of a second, so no quiz has more.</summary>
    const int MostRulings = 150;

    /// <summary>The seconds of a quiz, and some for the way of its salary.</summary>
    const int QuizTime = 60;

    JsonObject Office => Me.State.Object("Officer");
    Row? Rank => Tables["Officer"].Find(Office["OfficerLevel"].Int());

    /// <summary>The player has to hold the rank's gold, but pays only its honour.</summary>
    public void Promotion()
    {
        var level = Office["OfficerLevel"].Int() + 1;
        if (Tables["Officer"].Find(level) is not { } next)
            throw new Refusal(Code.AtLimit);
        if (Amount(ItemKind.Gold) < next.Long("Gold"))
            Fail(Code.NotEnough);
        Pay(ItemKind.Honour, next.Long("Honour"));
        Office["OfficerLevel"] = level;
        Me.Profile["OfficerLevel"] = level;
    }

    public object?[] ActivateStamp(int id)
    {
        if (Tables["Stamp"].Find(id) is not { } stamp)
            throw new Refusal(Code.BadRequest, $"no stamp {id}");
        if (Office["OfficerLevel"].Int() < stamp.Int("OfficerLevel"))
            Fail(Code.NotYet);
        Pay(ItemKind.Gold, stamp.Long("Gold"));
        Office["NowStampID"] = id;
        Office["StampActivateTime"] = Now;
        return [Now];
    }

    /// <summary>Returns whether there is still a salary today: that of a quiz that ran past the day's end belongs to the day before.</summary>
    public object?[] ReceiverSalary(long amount)
    {
        if (Rank is not { } rank)
            throw new Refusal(Code.NotYet);
        var today = Me.Day.Start;
        var isLate = Now < today + QuizTime && Me.Notes["SalaryDay"].Long() < today - GameDay.Length;
        if (!isLate && Me.Today["IsGetSalaryAble"] is { } isOpen && !isOpen.Is())
            Fail(Code.AlreadyTaken);
        if (amount < rank.Long("Salary") || amount > rank.Long("Salary") + MostRulings * rank.Long("Increase"))
            Fail(Code.BadRequest);
        Me.Notes["SalaryDay"] = isLate ? today - GameDay.Length : today;
        Me.Today["IsGetSalaryAble"] = isLate;
        Give(ItemKind.Gold, amount);
        return [isLate];
    }

    public void SyncComboCount(int count)
    {
        if (count > MostRulings)
            Fail(Code.BadRequest);
        Me.Notes["JudgeCombo"] = Math.Max(count, Me.Notes["JudgeCombo"].Int());
    }

    public object?[] GetJudgeComboRank() => [People.Board("JudgeCombo", player => player.Notes["JudgeCombo"].Long(), level => level / 3)];

    /// <summary>By rank, then by honour.</summary>
    public object?[] GetOfficerBoard()
    {
        var rows = People.HonourBoard(int.MaxValue)
            .Select(row => row!.DeepClone()).Where(row => row["OfficerLevel"].Int() > 0)
            .OrderByDescending(row => row["OfficerLevel"].Int()).Take(50);
        return [rows.Numbered()];
    }
}
