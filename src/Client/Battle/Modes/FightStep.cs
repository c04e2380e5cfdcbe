namespace GameClient;

/// <summary>What a player may want to do while a fight runs.</summary>
public enum FightStep
{
    ChallengeBoss,
    SpeedUp,
    ChooseStage,
    EnterStage,
    ChangeTeam,
    Trial,
    Arena,
    Glory,
    Conquest,
    Mine,
    Maze,
    WorldBoss,

    /// <summary>Following an item's source or a task's button to another screen.</summary>
    GoElsewhere,
}
