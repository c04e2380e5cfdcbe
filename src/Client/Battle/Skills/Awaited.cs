// As much of these classes as fighters use; each moves to a file of its own.
#pragma warning disable IDE0060
namespace Game;

/// <summary>
/// Self is 0 and therefore what an unset field of this type holds; None has to be assigned
/// explicitly, as SkillBase does.
/// </summary>
public enum AffectUnionType { Self, Ally, Enemy, None = 100 }
/// <summary>
/// None is 0, so a new SkillRuneInfo has no rune shape until one is assigned.
/// </summary>
public enum SkillRuneType { None, Circle, Sector, Line, Fixed }

public class SkillRuneInfo
{
    public SkillRuneType runeType;
    public float reachRadius;
    public bool ShowPreWarn;
}

/// <summary>
/// Bundles what one use of a skill needs: the slot supplies the arguments, the attack earning and
/// the client info, and the caller supplies the rest. As a struct it is copied on assignment, so
/// changing a field in one copy leaves the others as they were.
/// </summary>
public struct SkillInfo(CharacterSkillSlot slot, Vector3 position, Quaternion rotation, CharacterCom? user, CharacterCom? target, Place? skillMountPoint, bool isPassive, bool directDamagePercentage)
{
    /// <summary>
    /// Only the array reference is stored, so copies of this struct share its elements. An element
    /// can be null, which differs from 0.
    /// </summary>
    public float?[] args = slot.args;
    /// <summary>
    /// Read once at construction; a later change in the slot doesn't reach this value.
    /// </summary>
    public float attackEarning = slot.attackEarning;
    /// <summary>
    /// The constructor has no parameter for this, so it holds the default of CharacterUnion until
    /// someone assigns it.
    /// </summary>
    public CharacterUnion affectUnion;
    public Vector3 position = position;
    public Quaternion rotation = rotation;
    /// <summary>
    /// Either can be null, so check before use.
    /// </summary>
    public CharacterCom? user = user, target = target;
    public Place? skillMountPoint = skillMountPoint;
    public bool isPassive = isPassive;
    public GameClient.SkillInfo? ClientInfo = slot.clientInfo;
    public bool DirectDamagePercentage = directDamagePercentage;
}

public class SkillUseInfo
{
    public int skillIndex;
    public Vector3 skillPosition;
    /// <summary>
    /// Both are optional; invoke them with a null check.
    /// </summary>
    public Action? cancelSkillCallback, skillOverCallback;
    public bool runToSkillPos;
}

public class SkillBase : Component
{
    /// <summary>
    /// Every skill gets its own instance, so changing one skill's rune doesn't affect another's.
    /// </summary>
    public SkillRuneInfo runeInfo = new();
    public bool needPreload = true;
    public MountPointType mpType, gatherMPType;
    public SceneObject? gatherEffect;
    public Sound? skillAudio;
    public bool PlayAudioWhenPrepare;
    public float useDistance = 30;
    /// <summary>
    /// Set explicitly because the enum's default would be Self.
    /// </summary>
    public AffectUnionType affectUnionType = AffectUnionType.None;
    /// <summary>
    /// Before assignment this is a default struct whose initialisers haven't run: args is null and
    /// attackEarning is 0.
    /// </summary>
    public SkillInfo skillInfo;
    public static SkillBase SpawnSkill(SkillBase skillObject, SkillInfo skillInfo, bool autoSetAffect) => throw new NotImplementedException();
    public void CallPreWarm(SkillInfo info) => throw new NotImplementedException();
    public void Despawn() => throw new NotImplementedException();
    public System.Collections.IEnumerator DespawnDelay(float delayTime) => throw new NotImplementedException();
}

public class SkillActiveOnUserDeath : Component;

public class RuneBase : Component
{
    public Hero? hero;
}

public class SkillRune : Singleton<SkillRune>
{
    public RuneBase? currentRuneBase;
    public void ShowRune(SkillRuneInfo runeInfo, bool isAssistHero, bool isLeft, Hero character) => throw new NotImplementedException();
    public bool ReleaseSkill(int skillIndex) => throw new NotImplementedException();
    public void OnRuneIn() => throw new NotImplementedException();
    public void OnRuneOut() => throw new NotImplementedException();
    public void Hide() => throw new NotImplementedException();
}

public class RunePreWarnBase : Component
{
    public static RunePreWarnBase? Show(CharacterSkill user, SkillUseInfo info) => throw new NotImplementedException();
    public void Hide() => throw new NotImplementedException();
}

public class BuffBase
{
    /// <summary>
    /// No constructor sets this, so the creator of the buff must assign it before anything reads
    /// it.
    /// </summary>
    public CharacterCom character;
    public bool isAffect;
    /// <summary>
    /// The hooks do nothing by default, so a derived buff overrides just those it needs.
    /// </summary>
    public virtual void FrameTick() { }
    public virtual void LateFrameTick() { }
    public virtual void OnRemoveDebuff() { }
    public virtual void OnRemoveBuff() { }
    public void Stop() { }
}

public class BuffBaseWithEffect : BuffBase;

/// <summary>
/// The common type through which SkillBuffPassive handles the buff of any attribute.
/// </summary>
public class BuffBaseOverlayWithEffect : BuffBase
{
    public float value;
}

public class BuffRepel : BuffBase
{
    public Vector3 direction;
    public float speed;
}

public class BuffSprint : BuffBase
{
    public Vector3 direction;
    public float speed;
}

public class BuffSpecialSkillImmunity : BuffBase;
public class BuffFaint : BuffBaseWithEffect;
public class BuffStun : BuffBaseWithEffect;

public class BuffSarcasm : BuffBaseWithEffect
{
    public CharacterCom? source;
}

public class BuffImmunityControl : BuffBaseWithEffect
{
    public static void ImmunityControl(CharacterCom character, float time, string effectObject, int iconId) => throw new NotImplementedException();
}

public class BuffHoldDamage : BuffBaseWithEffect
{
    public bool isStoped;
}

public class BuffHoldCure : BuffBaseWithEffect
{
    public bool isStoped;
}

public class BuffAddDamage : BuffBaseOverlayWithEffect
{
    /// <summary>
    /// Kept apart from the inherited value because a percentage and a flat amount can't be added
    /// together.
    /// </summary>
    public float addDamage;
}

public class BuffImmunity : BuffBaseOverlayWithEffect
{
    public float reduceDamage;
    public static void Immunity(CharacterCom character, float time, float immunityLevel, float reduceDamage, string effectObject, int iconId) => throw new NotImplementedException();
}

public class BuffReducePower : BuffBaseOverlayWithEffect
{
    /// <summary>
    /// The flat part of the reduction; the percentage is a separate amount, as in
    /// SkillBuffReducePower.
    /// </summary>
    public float Power;
}

public class BuffSpeedUpCD : BuffBaseOverlayWithEffect
{
    /// <summary>
    /// Starts at 1, the same base that SkillBuffSpeedUpCD_Passive uses, while the inherited value
    /// starts at 0.
    /// </summary>
    public float finalValue = 1;
}

/// <summary>
/// The attribute buffs from here on add no members; their separate types tell the attributes apart.
/// </summary>
public class BuffAttackSpeed : BuffBaseOverlayWithEffect;
public class BuffChangeDefense : BuffBaseOverlayWithEffect;
public class BuffCritical : BuffBaseOverlayWithEffect;
public class BuffCriticalLv : BuffBaseOverlayWithEffect;
public class BuffDeArmor : BuffBaseOverlayWithEffect;
public class BuffDeCritical : BuffBaseOverlayWithEffect;
public class BuffDodge : BuffBaseOverlayWithEffect;
public class BuffHit : BuffBaseOverlayWithEffect;
public class BuffMaxHP : BuffBaseOverlayWithEffect;
public class BuffMoveSpeed : BuffBaseOverlayWithEffect;
public class BuffPower : BuffBaseOverlayWithEffect;
public class BuffReboundDamage : BuffBaseOverlayWithEffect;
public class BuffTough : BuffBaseOverlayWithEffect;
public class BuffVampire : BuffBaseOverlayWithEffect;
public class BuffVampireBySufferDamage : BuffBaseOverlayWithEffect;
