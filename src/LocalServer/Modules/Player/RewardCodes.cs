using Server.Game;

namespace Server.Modules;

/// <summary>The gift codes, each redeemable once per player.</summary>
static class RewardCodes
{
    public static readonly IReadOnlyDictionary<string, Pair[]> All = new Dictionary<string, Pair[]>
    {
        ["XIAOZHONG"] = [new(10200, 200), new(10100, 20000)],
        ["LAIHECHA"] = [new(30401, 20), new(20400, 60)],
    };
}
