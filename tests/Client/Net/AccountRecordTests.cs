/*
 * Checks that an account outlives the LoginInfo it was set on, with its password kept as a digest,
 * and how ServerInfo reads a server's JSON.
 */
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tests;

public class AccountRecordTests : ClientTest
{
    [Fact]
    public void A_password_is_remembered_as_its_digest()
    {
        const string digest = "e10adc3949ba59abbe56e057f20f883e";
        var login = new LoginInfo();
        Assert.Equal(("", ""), (login.Account, login.Password));
        login.Account = "晓";
        login.Password = "123456";
        Assert.Equal(digest, login.Password);
        // A second instance must find what the first one stored.
        var later = new LoginInfo();
        Assert.Equal(("晓", digest), (later.Account, later.Password));
        // A value that already is a digest must not be digested again.
        later.Password = digest;
        Assert.Equal(digest, later.Password);
        Assert.EndsWith("&token=", later.LoginURL_UserCenter);
    }

    [Fact]
    public void Servers_come_from_the_gate()
    {
        var server = new ServerInfo(JObject.Parse(
            """{"id":"1","uuid":"12","name":"晨钟","tag":"","ip":"127.0.0.1","port":"80","status":2,"MeInfo":{"AvatarID":3,"Level":4,"VipLevel":5}}"""));
        // The empty tag becomes a placeholder name, and the missing index -1.
        Assert.Equal(("ws://127.0.0.1:80", "待冠名", ServerState.Smooth, -1, 5), (server.URL, server.Tag, server.State, server.Index, server.MeInfo!.VIPLevel));
        Assert.ThrowsAny<JsonException>(() => new ServerInfo([]));
    }
}
