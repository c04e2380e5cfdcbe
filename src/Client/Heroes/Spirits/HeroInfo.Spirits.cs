/*
 * Holds the hero's spirit stone slots, picks those that can be filled now and fills them through a
 * server request. CreateSpiritStones has to run before ReadSpiritStones, which only marks entries
 * already in the list.
 */
namespace GameClient;

public partial class HeroInfo
{
    public readonly List<SpiritInfo> SpiritStones = [];

    /// <summary>
    /// Also true when the list is empty.
    /// </summary>
    public bool EquitAllSpiritStones => SpiritStones.TrueForAll(stone => stone.Equiped);

    /// <summary>The slots that can be filled together. Slots that ask for the same stone share what the player holds, in order.</summary>
    public List<SpiritInfo> CanEquipSpiritStones
    {
        get
        {
            var chosen = new List<SpiritInfo>();
            foreach (var stone in SpiritStones)
            {
                // Counts what the slots chosen so far use up. Holding 3 stones, with two slots
                // that need 2 each, the first passes (3 - 0) and the second fails (3 - 2 = 1).
                var taken = chosen.Where(other => other.Slot.Data == stone.Slot.Data).Sum(other => other.Slot.Amount);
                if (stone.CanEquip && stone.Slot.Data.NowAmount - taken >= stone.Slot.Amount)
                    chosen.Add(stone);
            }
            return chosen;
        }
    }

    public void EquipSpirit(List<SpiritInfo>? spiritList, Action<bool>? onDone)
    {
        if (spiritList is not { Count: > 0 })
        {
            onDone?.Invoke(false);
            return;
        }
        Client.DataPack.Request("Hero", "EquipSpirit", [Data.ID, JArray.From(spiritList, stone => stone.Index)], reply =>
        {
            // Slots and bag are updated before the attributes are recalculated and the events
            // sent, so that listeners find the new state.
            foreach (var stone in spiritList)
                stone.SetEquiped(true);
            Client.Bag.ApplyItemAmount(reply[0].GetArray(), null);
            CalcProperty();
            Client.EventMgr.SendEvent(EventEnum.Hero_EquipSpiritStone, Data.ID, spiritList);
            Client.EventMgr.SendEvent(EventEnum.Hero_IntensifyRating);
        }, onDone);
    }

    void CreateSpiritStones()
    {
        foreach (var slot in Rating.SpiritSlots)
            SpiritStones.Add(new(this, slot, SpiritStones.Count));
    }

    void ReadSpiritStones(JArray? filled)
    {
        // At the highest rating each slot counts as filled, whatever the array says; below it, a
        // null or too short array leaves slots empty.
        foreach (var stone in SpiritStones)
            stone.SetEquiped(Rating.IsMaxRating || filled?.ElementAtOrDefault(stone.Index)?.OptBool(false) == true);
    }
}
