namespace GameClient;

/// <summary>The kind of battle for which the formation board sets a team.</summary>
public enum FightPrepareClass
{
    None,
    Adventure,
    ArenaDefence,
    ArenaBattle,
    Trials,
    WorldBoss,
    Conquest,
    ImmortalTask,
    Mine,
    MineDefence,
    GuildAcross,
    Maze,
    Glory,
}
