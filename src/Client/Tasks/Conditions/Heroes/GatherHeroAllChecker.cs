namespace GameClient;

/// <summary>Counts the heroes who join while it listens.</summary>
public sealed class GatherHeroAllChecker() : CountingChecker(EventEnum.Hero_GetNewHero);
