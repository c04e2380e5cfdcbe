using Server.Game;

namespace Server.Modules;

sealed partial class HeroModule
{
    /// <summary>Returns [changes].</summary>
    public object?[] EquipSpirit(int hero, int[] indexes)
    {
        var owner = Me.Hero(hero);
        var suit = Tables["HeroRatingSuit"].Find(owner["Rating"].Int()) ?? throw new Refusal(Code.AtLimit);
        var slots = FilledColumns(suit, "SpiritStone");
        foreach (var index in indexes)
        {
            var slot = slots.ElementAtOrDefault(index) ?? throw new Refusal(Code.BadRequest, $"no spirit slot {index}");
            if (owner["Level"].Int() < suit.Int(slot + "_Level"))
                Fail(GrowthCode.HeroTooLow);
            SetFlag(owner.List("Spirit"), index, GrowthCode.SpiritInlaid);
            Pay(suit.Int(slot + "_ID"), suit.Int(slot + "_Amount"));
        }
        return [Changes()];
    }

    /// <summary>Of the columns <c>Name1_ID</c> to <c>Name6_ID</c>, the stems ("Name1") of those that hold a value.</summary>
    static List<string> FilledColumns(Row row, string name) => [.. Enumerable.Range(1, 6).Select(n => name + n).Where(stem => row.Has(stem + "_ID"))];

    /// <summary>Sets one flag of an array that may be too short, or refuses the request when it is set already.</summary>
    static void SetFlag(JsonArray flags, int index, GrowthCode whenSet)
    {
        if (flags.At(index).Is())
            Fail(whenSet);
        while (flags.Count <= index)
            flags.Add((JsonNode)false);
        flags[index] = true;
    }
}
