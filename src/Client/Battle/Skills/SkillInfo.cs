namespace Game;

/// <summary>One use of a skill: its user, target, position and parameters.</summary>
public struct SkillInfo
{
    public float?[] args;

    /// <summary>A factor on the user's power.</summary>
    public float attackEarning;

    /// <summary>The sides that contacts and searches look for.</summary>
    public CharacterUnion affectUnion;

    /// <summary>For <see cref="SkillSpawnType.BuildIn"/>.</summary>
    public Vector3 position;
    public Quaternion rotation;

    /// <summary>How far beside the target the player has seen the marker of a skill that strikes a place.</summary>
    internal Vector3? marked;

    /// <summary>Whether the player has pressed it.</summary>
    internal bool isPressed;

    /// <summary>Whether an artifact strikes with it. One sees whom that hurts, whatever else one watches, and nobody seems to deal the blow.</summary>
    internal bool isByArtifact;
    public CharacterCom? user, target;
    public Place? skillMountPoint;
    public bool isPassive;
    public GameClient.SkillInfo? ClientInfo;

    /// <summary>When set, hits deal a share of the target's maximum life instead of the formula's damage.</summary>
    public bool DirectDamagePercentage;

    public SkillInfo(CharacterSkillSlot slot, Vector3 position, Quaternion rotation, CharacterCom? user, CharacterCom? target, Place? skillMountPoint, bool isPassive, bool directDamagePercentage)
    {
        (args, attackEarning, ClientInfo) = (slot.args, slot.attackEarning, slot.clientInfo);
        (this.position, this.rotation, this.user, this.target) = (position, rotation, user, target);
        (this.skillMountPoint, this.isPassive, DirectDamagePercentage) = (skillMountPoint, isPassive, directDamagePercentage);
    }

    /// <summary>Creates a use without a caster, such as a buff of the game mode.</summary>
    public SkillInfo(float?[] args, CharacterUnion affectUnion) => (this.args, this.affectUnion, rotation) = (args, affectUnion, Quaternion.Identity);
}
