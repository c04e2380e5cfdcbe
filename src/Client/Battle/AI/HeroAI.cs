namespace Game;

/// <summary>The strategy of the player's heroes.</summary>
public class HeroAI(CharacterAI ai, Hero hero) : AIBase(ai)
{
    public readonly Hero hero = hero;
}
