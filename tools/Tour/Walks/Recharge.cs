using GameClient;
using GameUI;

namespace Tour;

/// <summary>Pays with cash tickets and on the test page, cancels a payment, buys a card and rises in VIP.</summary>
sealed class Recharge : IFeature
{
    public void Walk(Guide guide)
    {
        var tickets = Client.Item.FindItemByType(ItemType.CashTicket)!.ID;
        guide.Give((tickets, 10));
        guide.Tap("更多");
        guide.Tap("充值");
        guide.Expect<DiamondDialog>();
        guide.Picture("Orders");

        var gems = Client.Me.Gem.Amount;
        var held = Client.Bag[tickets]!.Amount;
        guide.Tap(Order(guide, "60元宝"));
        guide.Expect(() => Client.Me.Gem.Amount == gems + 60);
        guide.ExpectEqual(held - 6, Client.Bag[tickets]!.Amount);

        guide.Tap(Order(guide, "6480元宝"));
        guide.ExpectText("测试支付");
        guide.Tap("取消");
        guide.ExpectText("未查询到相应订单");
        guide.Tap("取消");

        // The player may take any time to pay, and can't order again before the result is known.
        guide.Tap(Order(guide, "6480元宝"));
        guide.SkipHours(.1);
        guide.WhileServerIsBusy(() =>
        {
            guide.Tap("付款");
            guide.Expect<WaitingTip>();
        });
        guide.ExpectMessage("充值成功");
        guide.Expect(() => Client.Me.Gem.Amount == gems + 60 + 2 * 6480);
        Buy(guide, "6480元宝");
        guide.Expect<VIPUpDialog>();
        guide.ExpectText("VIP9 特权");
        guide.Picture("VipUp");
        guide.Tap("确定");

        guide.Tap("特权");
        guide.ExpectText("VIP9特权");
        guide.Picture("Privileges");
        guide.Tap("next");
        guide.ExpectText("VIP10特权");
        guide.Tap("previous");
        guide.Tap("goDiamondBtn");

        guide.SignIn("阿福");
        guide.Tap(guide.Cell<AddDiamondButton>(_ => true));
        guide.Picture("First");
        Buy(guide, "月卡");
        guide.Expect(() => Client.Me.MonthCard.RemainDays == 30);
        guide.ExpectText("VIP2 特权");
        guide.Tap("确定");

        // The next level lists its own privileges alone.
        Buy(guide, "680元宝");
        guide.ExpectText("VIP3 特权");
        guide.ExpectNoText("活力上限提高20%");
        guide.Tap("确定");

        // An order that was paid but not collected arrives at the next sign-in.
        gems = Client.Me.Gem.Amount;
        guide.RefuseNext("Pay.GetReward");
        guide.Tap(Order(guide, "60元宝"));
        guide.Tap("付款");
        guide.ExpectText("未查询到相应订单");
        guide.Tap("取消");
        guide.ExpectEqual(gems, Client.Me.Gem.Amount);
        guide.SignInAgain();
        guide.Expect(() => Client.Me.Gem.Amount == gems + 2 * 60);
    }

    static DiamondItem Order(Guide guide, string name) => guide.Cell<DiamondItem>(cell => cell.info.Data.Name == name);

    static void Buy(Guide guide, string name)
    {
        guide.Tap(Order(guide, name));
        guide.Tap("付款");
        guide.ExpectMessage("充值成功");
    }
}
