using Server.Game;

namespace Server.Modules;

/// <summary>A bundle that the mall sells.</summary>
/// <param name="Price">In a currency of the game, or in real money at the price of an order of the table IAP.</param>
sealed record MallPackage(int ID, string Name, string Description, Pair Price, Pair[] Items)
{
    public const int Money = 10000;
    const int Gold = 10100;
    const int Gems = 10200;
    const int Score = 10700;

    public enum Limits
    {
        Player,
        Daily,
        Server,
    }

    /// <summary>How often it can be bought; 0 for any number of times.</summary>
    public int Limit { get; init; }
    public Limits LimitType { get; init; }

    /// <summary>It is on sale until the week ends, and then anew.</summary>
    public bool IsWeekly { get; init; }
    public bool IsHot { get; init; }

    /// <summary>In tenths of the full price.</summary>
    public int Discount { get; init; }
    public int Vip { get; init; }

    /// <summary>The name of its advertisement in the sprite folder activities/.</summary>
    public string? Picture { get; init; }

    /// <summary>In the order of the shelf. A package's icon has its ID.</summary>
    public static readonly MallPackage[] All =
    [
        new(10231, "每日茶点", "掌柜请客，天天都有", new(Gems, 0), [new(Gold, 5000), new(30400, 5)])
        {
            Limit = 1, LimitType = Limits.Daily,
        },
        new(10232, "少侠启程礼", "刚下渡船的人都用得上", new(Money, 6), [new(Gems, 60), new(30401, 10), new(33400, 1), new(Gold, 50000)])
        {
            Limit = 1, Discount = 2, IsHot = true, Picture = "mall-journey",
        },
        new(10233, "活力补给", "赶路之前先喝一碗", new(Gems, 60), [new(30500, 2), new(30100, 1)])
        {
            Limit = 3, LimitType = Limits.Daily, Discount = 8,
        },
        new(10234, "铁匠的心意", "炉子正热，趁早来打", new(Gems, 240), [new(30300, 60), new(60463, 2), new(60900, 5)])
        {
            Limit = 5, IsWeekly = true, Discount = 6, Picture = "mall-smith",
        },
        new(10235, "丹药一箩筐", "金币也能买，要多少有多少", new(Gold, 80000), [new(30401, 5), new(30400, 20)]),
        new(10236, "群英荟萃礼", "请来的都是好手", new(Money, 30), [new(Gems, 300), new(31306, 3), new(40200, 10)])
        {
            Limit = 2, IsWeekly = true, Discount = 4, Picture = "mall-heroes",
        },
        new(10237, "传世珍藏", "整个晓城只有这么几份", new(Gems, 1280), [new(33402, 1), new(60700, 3), new(60501, 1)])
        {
            Limit = 20, LimitType = Limits.Server, IsWeekly = true, Discount = 5, Vip = 3,
        },
        new(10238, "境界突破礼", "再上一层楼", new(Money, 98), [new(Gems, 980), new(60200, 30), new(31304, 8), new(30403, 5)])
        {
            Limit = 3, Discount = 5,
        },
        new(10239, "贵宾雅集", "茶楼最里面那一桌", new(Money, 198), [new(Gems, 1980), new(40200, 60), new(33402, 2), new(30403, 10)])
        {
            Limit = 1, Discount = 4, Vip = 10,
        },
        new(10240, "积分换礼", "夺宝攒下的积分，在这儿花", new(Score, 10), [new(Gems, 50), new(40200, 5)]),
    ];
}
