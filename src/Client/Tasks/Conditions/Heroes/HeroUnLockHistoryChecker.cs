/*
 * Counts on Hero_UnLockHistory events, whereas HeroHistoryFullChecker looks at the heroes' present
 * state.
 */
namespace GameClient;

public sealed class HeroUnLockHistoryChecker() : CountingChecker(EventEnum.Hero_UnLockHistory)
{
    protected override string RequiredFunc => "Hero.UpgradeSkill";
}
