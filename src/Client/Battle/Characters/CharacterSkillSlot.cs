namespace Game;

/// <summary>One skill of a fighter: what it puts into the world, its clip and its cool-down.</summary>
public class CharacterSkillSlot
{
    public bool isPassive;

    /// <summary>None makes a skill that is cast at once.</summary>
    public AnimationClip? animation;

    /// <summary>Hangs where the skill itself says, not at <see cref="mountPointType"/>.</summary>
    public bool useSkillBuildInMountPoint = true;
    public MountPointType mountPointType;
    public string skillObjectName = "";
    public float TriggerTime = 1;
    public SkillBase? skillObject;
    public bool NoMoreChance, isActive, unlocked;
    public float?[] args = [];
    public SceneObject? gatherEffect;

    /// <summary>The full cool-down, and what is left of it.</summary>
    public float CD, currentCD;
    public bool controlByPlayer;
    public float attackEarning;
    public int index;
    public CharacterSkill? Owner;
    public GameClient.SkillInfo? clientInfo;
    public SkillInfo skillInfo;

    public bool Useable => throw new NotImplementedException();

    public virtual void Init() => throw new NotImplementedException();
    public virtual void InitGatherEffect() => throw new NotImplementedException();
    public virtual void InitData(GameClient.SkillInfo skillInfo, int index, CharacterCom? owner) => throw new NotImplementedException();
    public virtual void Prepare(SkillUseInfo? useInfo) => throw new NotImplementedException();
    public virtual SkillBase Spawn() => throw new NotImplementedException();

    public void UpdateCd(CharacterCom? character) => throw new NotImplementedException();
    public void StartCd() => currentCD = CD;
    public void StartHalfCd() => currentCD = CD * .5f;
    public void ResetCD() => currentCD = 0;
    public void ResetData() => throw new NotImplementedException();
}
