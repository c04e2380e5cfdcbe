namespace Game;

/// <summary>The eggs that can drop in a fight.</summary>
public class EggsContainerBase
{
    public readonly List<WorldBossEgg> Eggs = [];

    public virtual void InitEggs() { }

    public virtual WorldBossEgg GetNextEggs() => Eggs[RandomStream.Rules.Range(0, Eggs.Count)];
}
