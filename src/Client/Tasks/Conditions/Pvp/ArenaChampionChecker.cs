namespace GameClient;

/// <summary>Counts the wins that take the first place from below.</summary>
public sealed class ArenaChampionChecker() : CountingChecker(EventEnum.Game_Arena_End)
{
    protected override string RequiredFunc => "Arena";

    protected override int Amount(EventEnum eventType, object[] args) =>
        args is [true, ..] && Client.Arena.Ranking == 1 && Client.Arena.ArenaInfo is { EnemyPlayer: { } enemy } fight
        && fight.OldRanking > enemy.Ranking ? 1 : 0;
}
