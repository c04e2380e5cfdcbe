/*
 * Signs players in to the game's accounts by password, as a guest or with a token from the
 * publisher's accounts. WebServices tries Page first for a login request, and only when that gives
 * null does Answer see it. The sign-in actions end in SignedIn, which builds the reply, while an
 * unknown action gives null and so a 404.
 */
using Server.Game;

namespace Server.Web;

/// <summary>The game's own accounts.</summary>
sealed class LoginService(World world, Accounts accounts)
{
    public Page? Page(Form form) =>
        form.Text("c") == "Index" ? Web.Page.Account(accounts.Holder(form.Text("token")))
        : form.Text("a") == "forget_pwd" ? Web.Page.Password
        : null;

    public object? Answer(Form form) => form.Text("a") switch
    {
        "login" => SignedIn(accounts.SignIn(form.Text("account"), form.Text("password")), form.Text("password")),
        "register" => SignedIn(accounts.Register(form.Text("account"), form.Text("password")), form.Text("password")),
        "quick_login" => Guest(),
        "third_login" => External(form.Json("args")),
        "bind_card" => BindCard(form),
        _ => null,
    };

    object Guest()
    {
        // The secret is made here because the account and the reply both need it.
        var password = Accounts.NewSecret();
        return SignedIn(accounts.Guest(password), password);
    }

    /// <summary>Only the publisher's accounts exist here; their token shows that they have signed in there.</summary>
    object External(JsonNode? args)
    {
        // The kind is checked too, so a token of one of the game's own accounts is refused.
        if (accounts.Find(args?["uid"].Text() ?? "", args?["token"].Text() ?? "") is not { } other
            || other["Kind"].Text() is not (PublisherService.Kind or PublisherService.VisitorKind))
            throw new Refusal(Code.NotSignedIn);
        // The kind becomes part of the new one, such as "visitor-player", which keeps visitors and
        // publisher accounts with equal names apart.
        return SignedIn(accounts.Known($"{other["Kind"].Text()}-player", other["Name"].Text()), "");
    }

    object BindCard(Form form)
    {
        if (form.Text("cardID") == "" || form.Text("cardName") == "")
            throw new Refusal(Code.BadRequest);
        // Only this flag is kept; the number and name are not stored.
        accounts.Check(form.Text("account"), form.Text("password"))["Card"] = true;
        return new { code = 0 };
    }

    /// <param name="password">What the client keeps to sign in again.</param>
    object SignedIn(Session session, string password)
    {
        var account = session.Account;
        var name = account["Name"].Text();
        var isTester = Accounts.BuiltIn(account) is not null;
        if (Accounts.BuiltIn(account) == Accounts.New)
            world.Forget(account["ID"].Long());

        // Nothing here needs the card, so a player who has closed the form is not asked again.
        var wasAsked = account["AskedForCard"].Is();
        // Set after wasAsked is read: the first sign-in still replies false, later ones true.
        account["AskedForCard"] = true;
        return new
        {
            code = 0,
            result = new
            {
                userID = account["ID"].Int(), token = session.Token, userType = Accounts.IsGuest(account) ? 1 : 0, openUID = account["ID"]!.ToString(),
                account = name, password, is_gm = isTester, is_test = false, speak = "",
                is_bindcard = account["Card"].Is() || isTester || wasAsked, pays_without_card = true,
            },
        };
    }
}
