namespace Game;

public class GloryEnemyAI(CharacterAI ai, GloryEnemy hero) : AIBase(ai)
{
    public readonly GloryEnemy hero = hero;
}
