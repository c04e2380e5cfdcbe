/*
 * Plays an officer's career over two days. The first day shows a promotion that is still out of
 * reach, a change of stamp and a full round of cases; the second brings the promotion and a round
 * that is left early. The steps share one account and depend on their order, because cases can be
 * judged once a day.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Promotion, stamps, and the daily cases with their salary.</summary>
sealed class Office : IFeature
{
    const int HonourID = 11100;

    public void Walk(Guide guide)
    {
        Open(guide);
        guide.Picture("Board");
        guide.Tap("rules");
        guide.Back();
        guide.Tap("晋升");
        guide.ExpectMessage("晋升官职还需3800侠义值");
        guide.Tap("确定");
        ChangeStamp(guide);
        Judge(guide);
        guide.Tap("排行");
        guide.ExpectText("官职：市令");
        guide.Picture("Ranking");

        // Judge has used up today's round, and LeaveEarly needs a fresh one.
        guide.SkipDays(1);
        guide.Give((HonourID, 4000));
        Open(guide);
        guide.Tap("晋升");
        guide.Expect<PromotionDialog>();
        guide.Picture("Promotion");
        guide.Tap("确定");
        // The message above named 3800 as missing, so of the 4000 given 200 are left once the
        // promotion has taken its price.
        guide.ExpectEqual(200, Client.Me.Honour);
        LeaveEarly(guide);
    }

    static void Open(Guide guide)
    {
        guide.Tap("更多");
        guide.Tap("官职");
        guide.Expect<OfficerBoard>();
    }

    static void ChangeStamp(Guide guide)
    {
        guide.Tap("官印");
        guide.Picture("Stamps");
        guide.Tap("激活", guide.Cell<OfficerStampItem>("金印"));
        guide.ExpectMessage("当前官职等级不足");
        guide.Tap("激活", guide.Cell<OfficerStampItem>("银印"));
        guide.Tap("是");
        guide.Expect(() => Client.Officer.NowStamp?.Name == "银印");
        guide.Back();
    }

    static void Judge(Guide guide)
    {
        guide.Tap("判案");
        var court = guide.Expect<OfficerJudgeDialog>();
        guide.Picture("CountDown");
        foreach (var isRight in (bool[])[false, true, true, true, true, true, true, false, true])
        {
            // There may be no case yet, and the next line reads its type without a null check.
            guide.Until(() => court.Case != null, 8);
            // Reads as (Type == 1) == isRight. A case of type 1 is closed for a right verdict and
            // rejected for a wrong one; for other types it is the reverse.
            guide.Tap(court.Case!.Type == 1 == isRight ? "结案" : "驳回");
        }
        // Seven right verdicts and two wrong ones: 10000 + 17500 - 1500 = 26000.
        guide.ExpectEqual(10000 + 7 * 2500 - 1500, Client.Officer.JudgeGold);
        guide.Picture("Court");
        guide.Tap("quit");
        guide.Until(guide.IsOpen<GetSalaryDialog>, 50);
        guide.ExpectText("获得判案俸禄");
        guide.Picture("Salary");
        guide.Visit<CommonRankingDialog>("判案榜");
        guide.Tap("确定");
        guide.ExpectClosed<OfficerJudgeDialog>();
        guide.Tap("判案");
        guide.ExpectMessage("今天已经判过案了");
    }

    static void LeaveEarly(Guide guide)
    {
        guide.Tap("判案");
        guide.Tap("quit");
        // Going back only dismisses the question, so the court must still be open; the second
        // attempt confirms it.
        guide.Back();
        guide.Expect<OfficerJudgeDialog>();
        guide.Tap("quit");
        guide.Tap("是");
        guide.ExpectText("获得保底俸禄");
        guide.Tap(guide.Cell<RewardListItem>(0));
        guide.Visit<MazeTowerBoard>("秘境");
        guide.Expect<OfficerBoard>();
        guide.Expect(!Client.Officer.SalaryNotify && !Client.Officer.IsInJudge);
    }
}
