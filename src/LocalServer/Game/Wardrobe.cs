using Server.Modules;

namespace Server.Game;

/// <summary>Moves a player's equipment between the bag and the heroes. A piece that is not where a request says refuses the request.</summary>
sealed class Wardrobe(Player me, Tables tables)
{
    const int EquipmentClass = 5;

    JsonObject Pieces => me.State.Object("Equip");

    /// <param name="hero">The wearer; null or 0 for a piece in the bag.</param>
    public JsonObject Find(int id, int index, int? hero)
    {
        var piece = hero > 0 ? me.Hero(hero.Value)["Equip"].At(SlotOf(id)) : Pieces[id.Key()]?[index.Key()];
        return piece is JsonObject found && found["ID"].Int() == id ? found : throw new Refusal(EquipCode.NoSuchPiece);
    }

    /// <summary>Removes a piece from the bag or from its wearer.</summary>
    public JsonObject Take(int id, int index, int? hero)
    {
        var piece = Find(id, index, hero);
        if (hero > 0)
            return TakeOff(hero.Value, SlotOf(id));
        Pieces.Object(id.Key()).Remove(index.Key());
        return piece;
    }

    public JsonObject TakeOff(int hero, int slot)
    {
        var slots = me.Hero(hero).List("Equip");
        if (slot < 0 || slots.At(slot) is not JsonObject piece)
            throw new Refusal(EquipCode.NoSuchPiece);
        slots[slot] = null;
        return piece;
    }

    /// <summary>Puts a piece on a hero and returns what was in its slot.</summary>
    public JsonObject? Wear(int hero, JsonObject piece)
    {
        if (piece["HeroLevel"].Int() > me.Hero(hero)["Level"].Int())
            throw new Refusal(EquipCode.HeroTooLow);
        var slots = me.Hero(hero).List("Equip");
        var slot = SlotOf(piece["ID"].Int());
        var replaced = slots[slot] as JsonObject;
        slots[slot] = piece;
        return replaced;
    }

    /// <summary>The replies don't name the replaced piece's index. As on the client, it is chosen while the new piece still holds its own.</summary>
    public void WearFromBag(int hero, int id, int index)
    {
        if (Wear(hero, Find(id, index, null).DeepClone().AsObject()) is { } replaced)
            Keep(replaced);
        Take(id, index, null);
    }

    /// <summary>Puts a piece into the bag and returns its index, the smallest free one of its kind.</summary>
    public int Keep(JsonObject piece)
    {
        var ofKind = Pieces.Object(piece["ID"].Int().Key());
        var index = Enumerable.Range(1, ofKind.Count + 1).First(index => !ofKind.ContainsKey(index.Key()));
        ofKind[index.Key()] = piece;
        return index;
    }

    /// <summary>Refuses the request unless the equipment bag has so many free rooms.</summary>
    public void RequireRooms(int rooms)
    {
        if (me.FreeRooms(EquipmentClass) < rooms)
            throw new Refusal(EquipCode.BagFull);
    }

    int SlotOf(int id) => tables["Equip"].Find(id) is { } row
        ? tables["EquipType"].Find(row.Int("Type"))!.Int("EqIndex")
        : throw new Refusal(EquipCode.NoSuchPiece);
}
