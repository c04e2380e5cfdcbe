/*
 * Tells WorldBossTeamBoard which team it edits; it loads and saves only for WorldBoss.
 */
namespace GameUI;

public enum UIMenuTeamType
{
    WorldBoss,
    Glory,
}
