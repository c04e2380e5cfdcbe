/*
 * Matches each tab's toggle to its page; None means no page.
 */
namespace GameUI;

public enum UIRankingType
{
    Arena,
    Guild = 2,
    Campaign,
    Trials,
    UserLevel,
    TotalBattlePower,
    Conquest,
    Immortal = 9,
    Artifact,
    Officer,
    MazeTower,
    None = 100,
}
