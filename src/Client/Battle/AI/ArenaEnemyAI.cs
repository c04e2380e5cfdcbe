namespace Game;

public class ArenaEnemyAI(CharacterAI ai, ArenaEnemy hero) : AIBase(ai)
{
    public readonly ArenaEnemy hero = hero;
}
