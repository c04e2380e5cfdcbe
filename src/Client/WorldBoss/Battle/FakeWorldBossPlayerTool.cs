/*
 * Tests a team for emptiness; a list without slots also passes.
 */
namespace Game;

public static class FakeWorldBossPlayerTool
{
    public static bool isNullTeam(List<HeroInfo?> team) => team.TrueForAll(hero => hero == null);
}
