namespace Game;

/// <summary>What a new skill takes its position or its rotation from.</summary>
public enum SkillSpawnType
{
    User, MountPoint,

    /// <summary>The position or rotation stored in the use.</summary>
    BuildIn,
    Target, None,

    /// <summary>For rotations only.</summary>
    LookAtTarget,

    /// <inheritdoc cref="LookAtTarget"/>
    LookAtTargetMountPoint,
    TargetFoot,
}
