namespace Game;

/// <summary>The two team gauges of a fight between players. Each takes the share that is left of its side's starting life.</summary>
public interface IArenaUI
{
    void SetHpLeftMe(float hp);

    void SetHpLeftEnemy(float hp);
}
