namespace Game;

/// <summary>Which class reports that a fighter came or died.</summary>
public enum CharacterKind
{
    Hero,
    Enemy,
    ArenaEnemy,
    GloryEnemy,
    WorldBossOtherHero,

    /// <summary>One that was alive was taken from the scene.</summary>
    CharacterState,
}
