namespace GameClient;

/// <summary>A reward that grants a hero. The server pays heroes that the player can't keep in soul stones.</summary>
public class RewardHero(SqliteDataReader reader) : ItemData(reader)
{
    public BaseHeroData? Hero => Client.Hero.GetBaseData(ItemParam);

    public override string GetDescription() => Hero?.Story ?? Description;

    /// <param name="arr">The item, the number of heroes granted, the soul stones held, and the heroes that are new.</param>
    public override void Sync(JArray arr, List<RewardItemInfo> items)
    {
        if (Hero is not { } hero)
        {
            Log.Error($"RewardHero::Sync() hero {ItemParam} not exsit !");
            return;
        }
        var lines = items.FindAll(line => line.Data.ID == ID);
        var count = arr[1].AsInt();
        if (count != lines.Sum(line => line.Amount))
        {
            Log.Error($"RewardHero::Sync() hero {hero.ID} count does not match server returned count!");
            count = Math.Max(count, lines.Count);
        }
        hero.SoulStone!.SetAmount(arr[2].AsInt(), null);

        var newHeroes = arr[3].AsArray();
        for (var i = 0; i < Math.Min(count, Math.Max(newHeroes.Count, lines.Count)); i++)
        {
            if (i < newHeroes.Count)
                Client.Me.AddHero(new(newHeroes[i].AsObject()));
            else if (i < lines.Count)
                Convert(lines[i], hero);
        }
    }

    static void Convert(RewardItemInfo line, BaseHeroData hero)
    {
        line.OriginItem = new(line);
        line.Data = hero.SoulStone!;
        line.Amount = hero.SoulStoneConvert;
    }

    public override void OnUIGet(RewardItemInfo info)
    {
        if (info.Amount >= 1 && Hero is { } hero)
            Client.EventMgr.OnGetNewHero?.Invoke(hero, info.OriginItem != null ? info : null);
    }
}
