namespace Game;

/// <summary>Puts a dropped egg on the screen.</summary>
public interface IEggsShower
{
    void ShowNewEggs(WorldBossEgg egg);
}
