/*
 * Tests two heroes, either of which may be null, for a condition.
 */
namespace GameClient;

public interface IEffectCondition
{
    bool Judge(HeroInfo? muderer, HeroInfo? target);
}
