/*
 * Checks the services around the game: opening web addresses, reminders, number and date formats,
 * and calls to phone services by name. Reminders are tested by passing Check a later time instead
 * of waiting, and answers from phone services by running a frame.
 */
namespace Tests;

public class PlatformTests : GameTest
{
    /// <summary>
    /// The scheme has to be http or https in either case, and an address without a host is refused.
    /// </summary>
    [Theory]
    [InlineData("https://example.org/a?b=c", true)]
    [InlineData("HTTP://example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/usr/bin/env", false)]
    [InlineData("calc.exe", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("https:", false)]
    [InlineData("", false)]
    public void Only_web_addresses_reach_the_system(string address, bool allowed) => Assert.Equal(allowed, Browser.Allows(address, out _));

    [Fact]
    public void Reminders_come_once_or_daily()
    {
        var shown = new List<string>();
        Notifications.Show = (title, text) => shown.Add(title + text);
        Notifications.After(90, 3600, "daily", "!", daily: true);
        Notifications.After(310, 7200, "replaced", "!");
        // The same number replaces the earlier reminder, which would otherwise fall due after two
        // hours.
        Notifications.After(310, 3600, "once", "!");
        Notifications.After(320, 3600, "cancelled", "!");
        Notifications.Cancel(320);
        Notifications.Cancel(999);

        Notifications.Check(DateTime.UtcNow);
        Assert.Empty(shown);
        Notifications.Check(DateTime.UtcNow.AddHours(1.1));
        // A second check at the same time adds nothing: the single reminder is used up and the
        // daily one waits for its next day.
        Notifications.Check(DateTime.UtcNow.AddHours(1.1));
        Assert.Equal(["daily!", "once!"], shown.Order());

        // The computer sleeps for days.
        Notifications.Check(DateTime.UtcNow.AddDays(3));
        // The daily reminder fell due 23 hours before this check and is skipped, not shown late.
        // An hour later its next turn comes, and it is shown again.
        Assert.Equal(2, shown.Count);
        Notifications.Check(DateTime.UtcNow.AddDays(3).AddHours(1.1));
        Assert.Equal(3, shown.Count);
        Assert.True(Notifications.IsScheduled(90));
        Assert.False(Notifications.IsScheduled(310));
    }

    [Fact]
    public async Task Numbers_and_dates_read_the_same_on_every_machine()
    {
        Assert.Equal("12.35%", .12345.ToString("P"));
        Assert.Equal("-5%", (-.05).ToString("P0"));
        Assert.Equal("15:04", new DateTime(2024, 1, 2, 15, 4, 5).ToString("t"));
        Assert.Equal("1234.5", 1234.5f.ToString());
        Assert.Equal("3", 2.5.ToString("0."));
        // The format has to hold on pool threads too, not just on the one that set it up.
        Assert.Equal("12.35%", await Task.Run(() => .12345.ToString("P")));
    }

    [Fact]
    public void Phone_services_answer_by_name_now_or_later()
    {
        // Before a service is offered, Ask returns the given fallback and Tell does nothing.
        Assert.False(PhoneServices.Ask("phone.Account", "isSupport", false, "Login"));
        PhoneServices.Tell("phone.Account", "login");

        PhoneServices.Offer("phone.Account", new Account());
        var listener = new SceneObject("listener").Add<Listener>();
        Assert.True(PhoneServices.Ask("phone.Account", "isSupport", false, "Login"));
        // Account has no getValue, so the fallback comes back even though the service exists.
        Assert.Equal("元", PhoneServices.Ask("phone.Account", "getValue", "元", "PriceUnit"));
        PhoneServices.Tell("phone.Account", "login", "listener", "OnLogin");
        // The answer waits for the next frame, although login calls Answer at once.
        Assert.Null(listener.Heard);
        Frames();
        // The quotation mark arrives escaped as JSON, so text from a service cannot end the string
        // early.
        Assert.Equal("""{"code":4,"msg":"a\u0022b"}""", listener.Heard);
    }

    sealed class Account
    {
        public bool isSupport(string feature) => feature == "Login";
        public void login(string receiver, string method) => PhoneServices.Answer(receiver, method, 4, "a\"b");
    }

    sealed class Listener : Component
    {
        public string? Heard;
        public void OnLogin(string text) => Heard = text;
    }
}
