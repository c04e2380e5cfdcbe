namespace GameClient;

public partial class HeroRating
{
    /// <summary>The spirit stones that the present rating asks for. The highest rating shows those of the one before.</summary>
    internal List<SpiritSlot> SpiritSlots => Client.Hero.RatingSuits.GetValueOrDefault(IsMaxRating ? Rating - 1 : Rating)?.Slots ?? [];

    public void ReloadSpiritStoneInfo()
    {
        foreach (var (stone, slot) in Hero.SpiritStones.Zip(SpiritSlots))
            stone.SetSlot(slot);
    }
}
