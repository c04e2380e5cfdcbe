/*
 * Fills the inherited list with one egg for each of six skills, all lasting 5 seconds.
 */
namespace Game;

public sealed class WorldBossEggsContainer : EggsContainerBase
{
    const float duration = 5;

    static readonly int[] skills = [907131, 907132, 907133, 907134, 907135, 907136];

    public WorldBossEggsContainer() => InitEggs();

    public override void InitEggs() => Eggs.AddRange(skills.Select(skill => new WorldBossEgg(skill, duration)));
}
