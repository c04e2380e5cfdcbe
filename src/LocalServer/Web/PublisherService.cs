/*
 * Signs players in to the publisher's accounts, which are kept apart from the game's own by their
 * kind. LoginService then accepts the token from the reply for a game account.
 */
using Server.Game;

namespace Server.Web;

/// <summary>The publisher's accounts, with which players can sign in to the game's own service.</summary>
sealed class PublisherService(Accounts accounts)
{
    public const string Kind = "publisher";
    public const string VisitorKind = "visitor";

    /// <summary>
    /// The device's text alone picks the account, without a password.
    /// </summary>
    public object Visitor(Form form) => SignedIn(accounts.Known(VisitorKind, form.Text("device")));
    public object Login(Form form) => SignedIn(accounts.SignIn(form.Text("username"), form.Text("pwd"), Kind));
    public object Register(Form form) => SignedIn(accounts.Register(form.Text("username"), form.Text("pwd"), Kind));

    static object SignedIn(Session session) => new
    {
        code = 0, msg = "",
        data = new { username = session.Account["Name"].Text(), open_id = session.Account["ID"]!.ToString(), token = session.Token },
    };
}
