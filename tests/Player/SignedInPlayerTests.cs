/*
 * Compares what the client knows about the signed-in player with fixed values, from name and level
 * to currencies, cards, office and guild. The login itself is left to the base class.
 */
using GameClient;

namespace Tests;

public sealed class SignedInPlayerTests : SignedInTest
{
    static MeInfo Me => Client.Me;

    readonly List<string> events = [];

    public SignedInPlayerTests() =>
        Client.EventMgr.AddListener(EventEnum.AllEvent, (type, args) => events.Add($"{type} {string.Join(' ', args)}"));

    [Fact]
    public void The_state_of_the_server_is_there_after_the_login()
    {
        Assert.Equal(("听潮的晓舟", 31803, 31904, 4200, 45800), (Me.Nickname, Me.AvatarID, Me.FrameID, Me.Honour, Me.TotalBattlePower));
        Assert.Equal((62, 62, 8), (Me.Level.Level, Me.Level.NowLevel, Me.VIPLevel.Level));
        Assert.Equal((18880, 3000, 180), (Me.Gem.Amount, Me.ArenaCoin.Amount, Me.CommonSoulStone.Amount));
        Assert.Equal((21, 3, 3000), (Me.MonthCard.RemainDays, Me.StaminaCard.RemainDays, Me.ExtremeCard.RemainDays));
        Assert.Equal((5_200_000, 180, 22), (Me.Gold.NowValue, Me.Stamina.NowValue, Me.AdventureValue.NowValue));
        Assert.Equal((5, 6, 2), (Client.Officer.NowOfficer!.Level, Client.Officer.NextOfficer!.Level, Client.Officer.NowStamp!.ID));
        // The title has to be the very object that the item holds as its icon, not merely an equal
        // one.
        Assert.Same(Client.Item[32105]!.Icon.Content, Me.Title);
        Assert.True(Me.IsMe);
        // Without a guild this compares with null and fails as an assertion instead of throwing.
        Assert.Equal("晓钟楼", Me.Guild?.Name);
    }
}
