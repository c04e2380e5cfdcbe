using Server.Game;

namespace Server.Modules;

sealed partial class HeroModule
{
    /// <summary>Stones beyond the rank's last point stay in the bag. Returns [lit points, stones in the next point, stones held].</summary>
    public object?[] PutStone(int hero, int stones)
    {
        if (stones < 1)
            Fail(Code.BadRequest);
        var meridian = FillMeridian(hero, stones);
        return [meridian["Level"], meridian["StoneCount"], Amount(ItemKind.MeridianStone)];
    }

    /// <summary>Puts in the stones that the client has not sent yet, then breaks through. Returns [rank, gold, its start].</summary>
    public object?[] UpMeridianRank(int hero, int stones)
    {
        if (stones < 0)
            Fail(Code.BadRequest);
        var meridian = FillMeridian(hero, stones);
        var points = MeridianPoints(meridian);
        if (meridian["Level"].Int() < points.Count)
            Fail(GrowthCode.MeridianNotFull);
        Pay(ItemKind.Gold, points[^1].Int("BreakGold"));
        meridian["Level"] = 0;
        return [meridian.Count("MeridianRank"), .. Me.Gold.Now];
    }

    JsonObject FillMeridian(int hero, int stones)
    {
        var meridian = Me.Hero(hero).Object("Meridian");
        meridian["MeridianRank"] ??= 1;
        var points = MeridianPoints(meridian);
        if (points.Count == 0)
            Fail(Code.AtLimit);
        var level = meridian["Level"].Int();
        var filled = meridian["StoneCount"].Int();
        var taken = Math.Min(stones, points.Skip(level).Sum(point => point.Int("UpgradeStone")) - filled);
        Pay(ItemKind.MeridianStone, taken);
        filled += taken;
        while (level < points.Count && filled >= points[level].Int("UpgradeStone"))
            filled -= points[level++].Int("UpgradeStone");
        meridian["Level"] = level;
        meridian["StoneCount"] = filled;
        return meridian;
    }

    List<Row> MeridianPoints(JsonObject meridian) => [.. Tables["Meridian"].Where(point => point.Int("Rank") == meridian["MeridianRank"].Int())];
}
