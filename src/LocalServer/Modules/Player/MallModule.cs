using Server.Game;

namespace Server.Modules;

/// <summary>The mall: its packages, the limited hero and two lotteries, the lucky cat and the lucky one.</summary>
sealed partial class MallModule : Module
{
    const int NewsKept = 30;

    /// <summary>The lotteries as the client numbers them.</summary>
    enum News { LuckyCat = 2, LuckyOne = 3 }

    /// <summary>[a lottery's news since that time, oldest first]</summary>
    public object?[] GetMallBroadcast(int type, int activity, long newest) =>
        [NewsOf((News)type).Where(line => line!["Activity"].Int() == activity && line["Time"].Long() > newest).Select(line => line!.DeepClone())];

    JsonArray NewsOf(News type) => Enum.IsDefined(type) ? World.Shared(Me.ID, "MallNews").List($"{type}") : throw new Refusal(Code.BadRequest);

    void Report(News type, Round round, long amount) => NewsOf(type).Append(
        new JsonObject { ["Activity"] = round.ID, ["Nickname"] = Me.Profile["Nickname"].Text(), ["Amount"] = amount, ["Time"] = Now }, NewsKept);
}
