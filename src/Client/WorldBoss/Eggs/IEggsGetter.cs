namespace Game;

/// <summary>Casts the skill of an egg that the player has picked up.</summary>
public interface IEggsGetter
{
    void GetEggs(WorldBossEgg egg);
}
