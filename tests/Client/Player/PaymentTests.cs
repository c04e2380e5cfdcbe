/*
 * Checks how the client lists, prices, pays and verifies orders on a phone platform played by the
 * nested Platform. The constructor registers it for each test; tests steer it through Values and
 * Paid and read Consumed afterwards. Ticket payments send a request whose reply decides what the
 * callback is told. Receipts go from the platform to the server, and the accepted ones back to the
 * platform.
 */
using GameClient;

namespace Tests;

public sealed class PaymentTests : SignedInTest
{
    readonly Platform platform = new();

    public PaymentTests()
    {
        PhoneServices.Offer("com.vostrel.SDKManager", platform);
        // Keeps the missing identity card from holding up payments; the test about the closed form
        // turns this off again.
        Client.Login.Info.IsBindCard = true;
    }

    /// <summary>
    /// Asks for the list at each use, so changes to the platform's values show without further
    /// steps.
    /// </summary>
    static int[] Listed => [.. Client.IAP.GetOrderList().Select(order => order.Data.ID)];

    [Fact]
    public void The_list_holds_follow_ups_of_used_orders_and_obeys_the_platform()
    {
        Assert.Equal([111, 112, 113, 104, 105, 106, 201, 202, 203], Listed);
        platform.Values["OrderDesc"] = "true";
        platform.Values["RemoveOrder_328"] = "False";
        // The first six are reversed and 105 drops out, while 201 to 203 keep their order at the
        // end.
        Assert.Equal([106, 104, 113, 112, 111, 201, 202, 203], Listed);
    }

    [Theory]
    [InlineData("1", "60元")]
    [InlineData("0.1", "6元")]
    [InlineData("0.125", "7.5元")]
    [InlineData("much", "60元")]
    public void Prices_are_converted(string factor, string shown)
    {
        // The factor multiplies the price, 0.125 × 60 = 7.5; one that is no number leaves it at
        // 60.
        platform.Values["PriceConvert"] = factor;
        Assert.Equal(shown, Client.Config.GetPriceText(60));
    }

    [Fact]
    public void Each_cash_ticket_payment_gets_its_own_result()
    {
        Client.Item.FindItemByType(ItemType.CashTicket)!.SetAmount(6, null);
        List<string> results = [];
        foreach (var number in (string[])["first", "second"])
            Client.IAP.PayPlugin.Pay(new(Client.IAP[111]!.Data, number, 1, 6.9f, null), paid => results.Add($"{number} {paid}"));
        // Both payments are waiting by now. The first reply has code 0 and settles the first one
        // alone; the next has code 2101 and fails the second.
        Answer("[0,[0]]");
        Frames();
        Assert.Equal(["first True"], results);
        Answer("[2101,[1,'数量不足','']]");
        Frames();
        Assert.Equal(["first True", "second False"], results);
    }

    [Fact]
    public void Who_has_closed_the_form_for_the_identity_card_pays_where_none_is_needed()
    {
        (Client.Login.Info.IsBindCard, Client.Login.Info.PaysWithoutCard) = (false, true);
        Client.Item.FindItemByType(ItemType.CashTicket)!.SetAmount(6, null);
        Client.IAP.PayPlugin.Pay(new(Client.IAP[111]!.Data, "first", 1, 6, null), _ => { });
        Assert.StartsWith("Pay.ConsumeCashTicket", Answer("[0,[0]]"));
    }

    [Fact]
    public void The_second_press_of_a_double_click_pays_no_more_tickets()
    {
        // Twelve tickets would cover two payments of six, so the balance would not stop a second
        // press. Presses must be ignored before any reply has come.
        Client.Item.FindItemByType(ItemType.CashTicket)!.SetAmount(12, null);
        Client.IAP.PayPlugin.Pay(new(Client.IAP[111]!.Data, "first", 1, 6, null), _ => { });
        Assert.True(Input.IgnoresPresses);
    }

    [Fact]
    public void Only_receipts_in_text_are_verified_and_the_accepted_ones_consumed()
    {
        // The value of a is a number and not text, so nothing is left to verify and no request
        // goes out.
        platform.Paid = "['shop',{'a':7}]";
        Client.IAP.VerifyOrder(null);
        Assert.Empty(Serve());

        platform.Paid = "['shop',{'a':7,'b':'receipt'}]";
        Client.IAP.VerifyOrder(null);
        Assert.Equal("""Pay.VerifyOrder ["shop",[["b","receipt"]]]""", Answer("[0,[[['b','receipt']]]]"));
        Assert.Equal("""{"b":"receipt"}""", platform.Consumed);
    }

    [Theory]
    [InlineData("PayAmount", "", 42)]
    [InlineData("SinglePayAmount", "", 30)]
    [InlineData("PaySpecial", "6", 2)]
    [InlineData("PayGemStatis", "", 420)]
    public void Conditions_count_paid_orders(string name, string parameter, int progress)
    {
        // Order 111 counts as 6 and 112 as 30: the sum is 6 + 30 + 6 = 42, the largest is 30, two
        // orders are of 6, and the gems are 420. The unknown 999 adds nothing.
        var checker = TaskChecker.CreateChecker(name, parameter, 1000, DailyTaskStat.Create());
        checker.Enabled = true;
        foreach (var order in (int[])[111, 112, 999, 111])
            checker.OnEvent(EventEnum.System_OrderPaied, [order]);
        Assert.Equal(progress, checker.TaskProgress);
    }

    /// <summary>
    /// Implements no interface, so the names and signatures of its members are all that ties it to
    /// its callers.
    /// </summary>
    public sealed class Platform
    {
        public readonly Dictionary<string, string> Values = [];
        public string Paid = "";
        public string Consumed = "";

        public bool isSupport(string feature) => feature is "GetPaidOrder" or "ConsumeOrder";
        public string getValue(string key, string def) => Values.GetValueOrDefault(key, def);
        public string getPaidOrder() => Paid;
        public void consumeOrder(string result) => Consumed = result;
    }
}
