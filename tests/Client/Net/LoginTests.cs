/*
 * Asks LoginManager to register, sign in and bind accounts, and checks the one answer it gives its
 * listener, which is this class. The callbacks put each outcome into told as a short text. One
 * Answer overload serves a prepared reply from a small server and notes the request's body in
 * posted; it ends in the other, which starts the manager on a record and an address, asks and
 * waits for the text.
 */
using System.Web;
using GameClient;
using Server;
using ZorvPlugin.Common;

namespace Tests;

public class LoginTests : ClientTest, ILoginListener
{
    /// <summary>
    /// The values come back in the body that is checked below: DeviceID as dvID=d, Channel as
    /// access=c, Platform as osID=3, PType as ptype=1, VersionCode as vID=7.
    /// </summary>
    readonly LoginInfo info = new() { DeviceID = "d", Channel = "c", Platform = 3, PType = 1, VersionCode = 7 };
    readonly List<string> told = [];
    readonly List<string> posted = [];

    /// <summary>
    /// Single quotes in the reply become double ones, which keeps JSON readable in the test data.
    /// The body is what follows the first blank line of the request.
    /// </summary>
    string Answer(string reply, Action<LoginManager> ask)
    {
        using var server = new SmallServer((request, stream) =>
        {
            posted.Add(HttpUtility.UrlDecode(request.Split("\r\n\r\n")[1]));
            return SmallServer.Answer(stream, "200 OK", reply.Replace('\'', '"'));
        });
        return Answer($"http://{server.Address}/?", ask, info);
    }

    string Answer(string address, Action<LoginManager> ask, LoginInfo record)
    {
        record.LoginURL = address;
        LoginManager.Ins.InitLogin(record, this, false);
        // Cleared after InitLogin, so that whatever the start reports isn't taken for the answer.
        told.Clear();
        ask(LoginManager.Ins);
        Until(() => told.Count > 0);
        // Fails if the listener was told more than once by now.
        return Assert.Single(told);
    }

    [Fact]
    public void An_account_is_made_remembered_and_signed_in()
    {
        using var server = StartServer();
        Assert.Equal("success", Answer(server.Address + "/login?", login => login.Register("tester", "secret1"), info));
        Assert.True(info.UserID > 0 && info.Token != "");
        Assert.Equal((false, true), (info.IsBindCard, info.PaysWithoutCard));

        // A new record gets account and password from what the first one left behind. The password
        // isn't the typed "secret1" but a 32-character form of it, and Login accepts that as well.
        var next = new LoginInfo { DeviceID = "d", Channel = "c", PType = 1 };
        Assert.Equal(("tester", "e5e86212b9af265ceaa0d65f329d0f32"), (next.Account, next.Password));
        Assert.Equal("success", Answer(server.Address + "/login?", login => login.Login(next.Account, next.Password), next));
        Assert.Equal(info.UserID, next.UserID);
        foreach (var name in (string[])["tester", "nobody"])
            Assert.StartsWith("fail", Answer(server.Address + "/login?", login => login.Login(name, "wrong12"), next));
        // Succeeds only if the two failures above left the remembered account and password as they
        // were.
        Assert.Equal("success", Answer(server.Address + "/login?", login => login.Login(next.Account, next.Password), next));
        Assert.Equal("success", Answer(server.Address + "/login?", login => login.QuickLogin(), next));
        Assert.NotEqual("tester", next.Account);
    }

    [Theory]
    [InlineData("rubbish", "fail -1 Tip 未知错误信息")]
    [InlineData("{}", "fail -1 Tip 未知错误信息")]
    [InlineData("{'code':7,'error':{'type':2,'info':'no'}}", "fail 7 Notify no")]
    [InlineData("{'code':0,'result':{'userID':1,'token':2}}", "fail -1 Tip 未知错误信息")]
    [InlineData("{'code':0,'result':{'userID':1,'token':'t','userType':1,'account':'…','password':'p'}}", "fail -1 Tip 未知错误信息")]
    [InlineData("{'code':0,'result':{'userID':1,'token':'t','userType':2,'account':'a','password':'p','speak':'loud'}}", "success")]
    public void Every_reply_gets_an_answer(string reply, string expected)
    {
        // The one-letter mark stands for 1,000 letters, which makes an account name that is
        // refused.
        Assert.Equal(expected, Answer(reply.Replace("…", new('a', 1000)), login => login.ThirdLogin("x&y")));
        Assert.Equal("access=c&dvID=d&spID=0&osID=3&ptype=1&vID=7&args=x&y", Assert.Single(posted));
        // A reply counts as a whole or not at all: the row with the long name has a valid userID
        // of 1, yet UserID stays 0.
        Assert.Equal(expected == "success" ? (1, "loud", false) : (0, "", false), (info.UserID, info.QuiteReason, info.CanSpeak));
    }

    [Fact]
    public void Binding_tells_whether_the_account_is_another()
    {
        const string reply = "{'code':0,'result':{'userID':1,'token':'t','userType':2,'account':'a','password':'p'}}";
        // The first reply brings an account that the record doesn't have yet, so the second value
        // is True. The same reply again brings nothing new, and an empty one isn't a success.
        Assert.Equal("bound True True", Answer(reply, login => login.ThirdBind("")));
        Assert.Equal("bound True False", Answer(reply, login => login.ThirdBind("")));
        Assert.Equal("bound False False", Answer("", login => login.ThirdBind("")));
        // The result of BindCard goes to its own callback and not to the listener, so the callback
        // has to fill told, or Answer would wait in vain.
        Assert.Equal("0", Answer("{'code':0}", login => login.BindCard("王", "1", code => told.Add($"{code.Code}"))));
        Assert.True(info.IsBindCard);
        Assert.Equal("fail 1001 Retry 网络访问异常，请检查网络连接是否正常！", Answer("http://127.0.0.1:1/", login => login.QuickLogin(), info));
    }

    /// <summary>
    /// Sign-in results and bindings are noted; the other callbacks stay empty, so they neither end
    /// the wait in Answer nor add a second text.
    /// </summary>
    void ILoginListener.OnLoginInit(bool isSuccess) { }
    void ILoginListener.OnLoginSuccess(LoginInfo loginInfo) => told.Add("success");
    void ILoginListener.OnLoginFail(ErrorCode code) => told.Add($"fail {code.Code} {code.Type} {code.Info}");
    void ILoginListener.OnLogout() { }
    void ILoginListener.OnBind(bool isSuccess, bool isNew) => told.Add($"bound {isSuccess} {isNew}");
    void ILoginListener.OnChangeUser() { }
    void ILoginListener.OpenUserCenter() { }
    void ILoginListener.OnShowFloatView(bool isShow) { }
    void ILoginListener.OnQuit(Action<bool>? onDone) { }
    void ILoginListener.OnLoginServer(int type) { }
    void ILoginListener.OnHome() { }
}
