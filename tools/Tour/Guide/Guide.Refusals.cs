using GameClient;
using ZorvPlugin.Pack;

namespace Tour;

// What the game offers is not refused: a button whose request the server turns down should have been grey, or have told the reason itself.
sealed partial class Guide
{
    /// <summary>Smaller ones tell of a broken line.</summary>
    const int FirstServerCode = 2000;

    readonly List<(string Reason, string Fault)> refusals = [];

    void NoteRefusal(EventEnum type, object[] args)
    {
        var request = (PackItem)args[0];
        var reason = request.RetCode;
        if (reason.Code >= FirstServerCode && !reason.Desc.EndsWith(Server.Game.GameServer.OnPurpose))
            refusals.Add((reason.Info, $"{PlaceInWalk(new(true))}The server has refused {request.M}.{request.A} {request.P}: {reason.Desc}"));
    }

    /// <summary>Reports the refusals whose reason no <see cref="ExpectMessage"/> has named.</summary>
    void ReportRefusals() => refusals.ForEach(refusal => errors.Enqueue(refusal.Fault));
}
