namespace GameClient;

/// <summary>A line of a leaderboard.</summary>
public interface IPlayerLeader
{
    PlayerInfo Player { get; }

    /// <summary>The place, from 1.</summary>
    int RankingIndex { get; }

    /// <summary>What the player is ranked by.</summary>
    string RankingText { get; }

    /// <summary>Lit while the player of this game can take the title of this place.</summary>
    NotifyMark? TitleRobNotify { get; }
}
