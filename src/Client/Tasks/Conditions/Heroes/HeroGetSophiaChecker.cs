namespace GameClient;

/// <summary>Counts how often items are ground into talent powder.</summary>
public sealed class HeroGetSophiaChecker() : CountingChecker(EventEnum.Hero_GetSophia);
