namespace Game;

/// <summary>The class that reports a fighter's spawn or death.</summary>
public enum CharacterKind
{
    Hero,
    Enemy,
    ArenaEnemy,
    GloryEnemy,
    WorldBossOtherHero,

    /// <summary>A living fighter was removed from the scene.</summary>
    CharacterState,
}
