namespace GameClient;

public interface IPlayerLeader
{
    PlayerInfo Player { get; }

    /// <summary>The rank, starting at 1.</summary>
    int RankingIndex { get; }

    /// <summary>What the player is ranked by.</summary>
    string RankingText { get; }

    /// <summary>Lit while the local player can claim the title of this rank.</summary>
    NotifyMark? TitleRobNotify { get; }
}
