namespace Game;

public class HeroAI(CharacterAI ai, Hero hero) : AIBase(ai)
{
    public readonly Hero hero = hero;
}
