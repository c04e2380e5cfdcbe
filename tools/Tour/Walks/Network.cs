/*
 * Breaks single requests in different ways and checks that the game recovers and a reward counts
 * once. Walk runs straight down on one account: a gift code is sent, cut off, sent again with its
 * answer lost, and repeated until the gems arrive. Then come an unattended time request, a change
 * of day and signing out.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>A connection that breaks, a new day, and signing out.</summary>
sealed class Network : IFeature
{
    const int Gem = 10200;

    public void Walk(Guide guide)
    {
        var gems = Client.Me.Gem.Amount;
        guide.Give((Gem, 50));
        guide.ExpectEqual(gems + 50, Client.Me.Gem.Amount);

        guide.Tap("更多");
        guide.Tap("兑换码");
        guide.Type("inputField", "XIAOZHONG");
        guide.CutOffNext("System.UseRewardCode");
        guide.WhileServerIsBusy(() =>
        {
            guide.Tap("兑换");
            guide.Picture("Waiting", seconds: 3);
        });
        guide.Expect<NoticeTip>();
        guide.Picture("NoAnswer");
        guide.LoseNextAnswer("System.UseRewardCode");
        guide.Tap("重试");
        guide.Seconds(1);

        // The answer is repeated although another request has been answered in between.
        guide.Expect<NoticeTip>();
        Client.System.SyncTime(null);
        guide.Seconds(1);
        guide.Tap("重试");
        // 50 gems were given above and the code is worth 200, so 250 means it counted once over
        // the three attempts; twice would make 450.
        guide.Expect(() => Client.Me.Gem.Amount == gems + 250);
        guide.BackToCity();

        // Nobody waits for what the game asks by itself.
        guide.CutOffNext("System.TimeStamp");
        Client.System.SyncTime(null);
        // The loss has to be seen first, since a wait for Inited alone could pass before the break
        // is noticed.
        guide.Until(() => !Client.DataPack.Inited, 2);
        guide.Until(() => Client.DataPack.Inited && !guide.IsOpen<WaitingTip>(), 4);

        var today = Client.System.DailyValue;
        guide.SkipDays(1);
        guide.Expect(!ReferenceEquals(today, Client.System.DailyValue));
        guide.BackToCity();
        guide.Another("阿福", grown: true).Ask("Player.ChangeName", "阿禄");

        guide.Tap("head");
        guide.Tap("注销登录");
        guide.Tap("确定");
        guide.Expect<LoginUI>(30);
        guide.SignIn("grown");
    }
}
