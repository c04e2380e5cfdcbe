using GameClient;
using Server.Game;
using Server.Modules;
using ZorvPlugin.Pack;

namespace Tour;

// What the game offers is not refused: a button whose request the server turns down should have been grey, or have told the reason itself.
sealed partial class Guide
{
    /// <summary>Smaller ones tell of a broken line.</summary>
    const int FirstServerCode = 2000;

    /// <summary>
    /// Only the server knows whether a typed name or code is right, what has become of a guild whose invitation stands in the chat, whether a
    /// guild's master has left it, who has just taken a place in the mine, and whom the player has asked already. Random walks try them all.
    /// </summary>
    static readonly int[] onlyServerKnows =
    [
        (int)Code.NameTaken, (int)Code.NoSuchPlayer, (int)ActivityCode.NoSuchInvite, (int)FriendCode.AlreadyAsked, (int)FriendCode.OtherFull,
        (int)GuildCode.Closed, (int)GuildCode.Full, (int)GuildCode.NoSuchGuild, (int)GuildCode.MasterIsActive,
        (int)MineCode.ChangedHands,
    ];

    /// <summary>The seconds that an answer may take when the line is bad.</summary>
    const int AnswerTime = 10;

    readonly List<(string Reason, string Fault)> refusals = [];

    void NoteRefusal(EventEnum type, object[] args)
    {
        var request = (PackItem)args[0];
        // What was offered yesterday may have been on its way at five o'clock.
        if (options.Seed is not null && Client.System.NowTimeStamp - Client.System.Day.Start < AnswerTime)
            return;
        var reason = request.RetCode;
        if (reason.Code >= FirstServerCode && !reason.Desc.EndsWith(GameServer.OnPurpose) && !(options.Seed is not null && onlyServerKnows.Contains(reason.Code)))
            refusals.Add((reason.Info, $"{PlaceInWalk(new(true))}The server has refused {request.M}.{request.A} {request.P}: {reason.Desc}"));
    }

    /// <summary>Reports the refusals whose reason no <see cref="ExpectMessage"/> has named.</summary>
    void ReportRefusals() => refusals.ForEach(refusal => errors.Enqueue(refusal.Fault));
}
