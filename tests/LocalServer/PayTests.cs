/*
 * Plays purchases and repeated requests over real connections to a server in a temporary folder.
 * The constructor registers one account and enters the game; Order, Pay and Reward then ask for an
 * order, report it as paid over HTTP and collect the delivery over the socket. The later tests
 * open more clients on the same server to play a line that broke. Those tests depend on the number
 * that each client gives its requests, so an added or removed request changes what counts as a
 * repetition.
 */
using System.Text.Json.Nodes;

namespace Tests;

public sealed class PayTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("server").FullName;
    readonly ServerClient client;

    public PayTests()
    {
        client = new(folder);
        client.SignIn("afu", "secret", "register");
        client.Enter();
    }

    /// <summary>
    /// The answer is [0, [order]], so this is only for orders that the server accepts. Tests of a
    /// refusal call Ask and look at the code.
    /// </summary>
    string Order(int id) => (string)client.Ask("Pay.RequestOrder", id, 1)[1]![0]!;
    /// <summary>
    /// Every read sends a new request that takes delivery, so a test that needs several fields of
    /// one answer keeps it in a local.
    /// </summary>
    JsonNode Reward => client.Ask("Pay.GetReward")[1]!;
    void Pay(string order) => client.Post("/order", ("paid", order));

    [Fact]
    public void Only_paid_orders_are_delivered_and_each_once()
    {
        var (order, other) = (Order(103), Order(101));
        Assert.Equal("[]", Reward[0]!.ToJsonString());
        Pay(order);
        // The shop's side can ask about several orders at once: 1 stands for the paid one, 0 for
        // the one still open.
        Assert.Equal($$"""{"{{order}}":1,"{{other}}":0}""", client.Post("/order", ("orders", $"""["{order}","{other}"]""")).ToJsonString());

        var reward = Reward;
        Assert.Equal("[[103,1]]", reward[0]!.ToJsonString());
        // 1360 is 2 × 680.
        Assert.Equal((680, "[10200,1360]"), ((int)reward[2]!, reward[3]![0]!.ToJsonString())); // The first one is doubled.
        Assert.Equal("[]", Reward[0]!.ToJsonString());

        Pay(Order(113));
        // 2080 is 720 above the 1360 of the first delivery.
        Assert.Equal("[10200,2080]", Reward[3]![0]!.ToJsonString());
        // Entering again fetches the state anew, so the ticket is looked for in the player's state
        // and not in the answer to the purchase.
        Assert.Equal(1, (int)client.Enter()["IAP"]!["113"]!["Ticket"]!);
    }

    [Fact]
    public void Nobody_pays_with_tickets_that_they_lack_or_buys_more_than_allowed()
    {
        Assert.NotEqual(0, (int)client.Ask("Pay.ConsumeCashTicket", Order(101))[0]!);
        Assert.NotEqual(0, (int)client.Ask("Pay.ConsumeCashTicket", "1_1_1")[0]!);
        Assert.NotEqual(0, (int)client.Ask("Pay.RequestOrder", 111, 1)[0]!); // Its parent is still on offer.
        Pay(Order(202));
        Assert.Equal("[[202,1]]", Reward[0]!.ToJsonString());
        // The refusal comes with the order already, before anything could be paid.
        Assert.NotEqual(0, (int)client.Ask("Pay.RequestOrder", 202, 1)[0]!);
    }

    [Fact]
    public void An_answer_that_was_late_or_lost_is_repeated_and_nothing_is_delivered_twice()
    {
        // This client is thrown away halfway, while the one in the field has to live on because it
        // owns the server.
        var first = new ServerClient(client);
        first.SignIn("afu", "secret");
        first.Enter();
        // Order and Reward speak through the field's client, so the requests are spelled out here.
        Pay((string)first.Ask("Pay.RequestOrder", 101, 1)[1]![0]!);
        var lost = first.Ask("Pay.GetReward").ToJsonString();
        Assert.Equal(lost, first.AskAgain("Pay.GetReward").ToJsonString());
        first.Dispose();

        // A client numbers its requests, so the repeated one is the third again.
        using var second = new ServerClient(client);
        second.SignIn("afu", "secret");
        // Reconnecting twice only brings the count to 2. The first client sent Enter as 1,
        // RequestOrder as 2 and GetReward as 3, so the next Ask goes out as 3.
        second.Reconnect();
        second.Reconnect();
        Assert.Equal(lost, second.Ask("Pay.GetReward").ToJsonString());
        // This is request 4, a new one, and finds nothing left to deliver.
        Assert.Equal("[]", second.Ask("Pay.GetReward")[1]![0]!.ToJsonString());
        Assert.Equal(120, (int)second.Enter()["Bag"]!["10200"]!["Amount"]!);
    }

    [Fact]
    public void A_repeated_question_gets_the_news_of_the_meantime()
    {
        using var player = new ServerClient(client);
        player.SignIn("grown", "any");
        player.Enter();
        player.Ask("Mail.FetchMailList");
        var letters = player.Ask("Mail.FetchMailList")[1]![0]!.AsArray().Count;
        player.Change(world => Server.Game.Letters.All(world.FindPlayer((string)player.State["Player"]!["ID"]!)!)["999"] =
            new JsonObject { ["ID"] = 999, ["ValidTime"] = long.MaxValue });
        // The number is the same as before but the list is longer, so this question is answered
        // afresh, unlike GetReward above, whose first answer comes back.
        Assert.Equal(letters + 1, player.AskAgain("Mail.FetchMailList")[1]![0]!.AsArray().Count);
    }

    [Fact]
    public void News_that_followed_a_lost_answer_is_repeated_over_the_new_line()
    {
        using var first = new ServerClient(client);
        first.SignIn("grown", "any");
        first.Enter();
        first.Ask("Home.WaterMyItem", 0);
        first.AskAgain("Home.WaterMyItem", 0);
        // Pushes are noted only while Ask waits for an answer. This request picks up those that
        // came after the previous answer.
        first.Ask("System.TimeStamp");
        Assert.Single(first.Pushes, "Home.OnChange");

        using var second = new ServerClient(client);
        second.SignIn("grown", "any");
        // Reconnect takes number 1 as Enter did, so watering is request 2 on both lines and counts
        // as repeated.
        second.Reconnect();
        second.Ask("Home.WaterMyItem", 0);
        second.Ask("System.TimeStamp");
        Assert.Single(second.Pushes, "Home.OnChange");
    }

    [Theory]
    [InlineData("PublicChat.Send", """[{"Msg":"有人吗"}]""", "PublicChat.GetMsg")]
    [InlineData("Trumpet.AddMsg", """["有人吗",1,1]""", "Trumpet.GetHistoryMsg")]
    [InlineData("Home.CreateHome", """["听潮居"]""", "Mail.CheckNewMail")] // A letter brings what helps to furnish it.
    public void News_that_the_new_line_has_asked_for_are_not_repeated(string request, string arguments, string question)
    {
        // A JsonNode can have only one parent and Ask puts its arguments into an array of its own,
        // so each call needs fresh clones.
        JsonNode?[] Arguments() => [.. JsonNode.Parse(arguments)!.AsArray().Select(argument => argument?.DeepClone())];

        using var first = new ServerClient(client);
        first.SignIn("grown", "any");
        first.Enter();
        // Without a home, the CreateHome case can create one.
        first.Change(world => world.FindPlayer((string)first.State["Player"]!["ID"]!)!.State.Remove("Home"));
        first.Ask("System.TimeStamp");
        first.Ask(request, Arguments());
        first.Ask("System.TimeStamp");
        Assert.Single(first.Pushes);

        using var second = new ServerClient(client);
        second.SignIn("grown", "any");
        second.Reconnect();
        // The question takes number 2, where the first client asked for the time, so the request
        // after it is number 3 on both lines.
        second.Ask(question);
        Assert.Equal(0, (int)second.Ask(request, Arguments())[0]!);
        second.Ask("System.TimeStamp");
        Assert.Empty(second.Pushes);
    }

    public void Dispose()
    {
        // The client stops the server, which keeps its files in the folder, so it goes first.
        client.Dispose();
        Directory.Delete(folder, true);
    }
}
