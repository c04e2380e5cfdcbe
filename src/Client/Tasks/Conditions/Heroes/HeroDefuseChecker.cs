/*
 * Counts on Hero_Defuse; the base class decides how much an event adds.
 */
namespace GameClient;

public sealed class HeroDefuseChecker() : CountingChecker(EventEnum.Hero_Defuse)
{
    protected override string RequiredFunc => "Hero.Defuse";
}
