using Server.Game;

namespace Server.Modules;

sealed partial class HeroModule
{
    Wardrobe Wardrobe => new(Me, Tables);

    public void SetEquip(int hero, int id, int index) => Wardrobe.WearFromBag(hero, id, index);

    /// <param name="pieces">[equipment id, index] for each.</param>
    public void OnekeyEquip(int hero, JsonArray pieces)
    {
        foreach (var named in pieces)
            Wardrobe.WearFromBag(hero, named.At(0).Int(), named.At(1).Int());
    }

    public void RobEquip(int hero, int wearer, int slot)
    {
        var piece = Wardrobe.TakeOff(wearer, slot);
        if (Wardrobe.Wear(hero, piece) is { } replaced)
        {
            Wardrobe.RequireRooms(1);
            Wardrobe.Keep(replaced);
        }
    }

    /// <returns>[the piece's index in the bag, its sockets, item changes]</returns>
    public object?[] UnsetEquip(int hero, int slot, bool withGems)
    {
        Wardrobe.RequireRooms(1);
        var piece = Wardrobe.TakeOff(hero, slot);
        if (withGems)
            Give(Equipment.TakeGems(piece));
        return [Wardrobe.Keep(piece), piece["Gems"], Changes()];
    }

    /// <param name="stripped">Those of the slots whose pieces lose their gems.</param>
    /// <returns>[an index for each slot, the sockets for each stripped slot, item changes]</returns>
    public object?[] OnekeyUnEquip(int hero, int[] slots, int[] stripped)
    {
        if (stripped.Except(slots).Any())
            Fail(Code.BadRequest);
        Wardrobe.RequireRooms(slots.Length);
        var pieces = slots.ToDictionary(slot => slot, slot => Wardrobe.TakeOff(hero, slot));
        foreach (var slot in stripped)
            Give(Equipment.TakeGems(pieces[slot]));
        return
        [
            Array.ConvertAll(slots, slot => Wardrobe.Keep(pieces[slot])),
            Array.ConvertAll(stripped, slot => pieces[slot]["Gems"]),
            Changes(),
        ];
    }
}
