namespace Game;

/// <summary>A fighter's skills: casts them, counts their cool-downs and keeps what they have put into the world.</summary>
public class CharacterSkill : CharacterCom
{
    /// <summary>Reach that all skills have more than their own.</summary>
    public static float extraSkillUseDistance;

    public MountPoint[] mountPointList = [];

    /// <summary>From the template, or made from the hero's skills.</summary>
    public List<CharacterSkillSlot> skillSlots = [];
    public readonly Dictionary<MountPointType, Place> mountPointsDic = [];

    /// <summary>In the world, passive ones included. A skill leaves the list by itself when it ends.</summary>
    public readonly List<SkillBase> currentSkills = [];
    public SkillUseInfo skillUseInfo = new() { skillIndex = -1 };

    public Action<SkillBase>? OnSkillSpawned;
    public Action<SkillBase, int, float>? OnSkillIconChanged;
    public Action<SkillBase, int>? OnSkillIconAdd;
    public Action<SkillUseInfo, CharacterSkillSlot>? OnSkillPrepare;
    public Action? OnSkillInterupted;
    public Action<CharacterSkillSlot>? OnActionUseSkill;
    public CharacterCom? nearestEnemy, skillTarget;
    public bool silent;

    /// <summary>True when a cast was accepted; false when refused, and for skills without a clip, which are cast at once.</summary>
    public bool UseSkill(int index, Vector3 skillPos, bool runToPos, Action? cancelSkillCallback, Action? skillOverCallback) => throw new NotImplementedException();
    public void InteruptSkill() => throw new NotImplementedException();

    /// <summary>Gives up running to where a skill was aimed.</summary>
    public void CancelSkill() => throw new NotImplementedException();
    public void ResetCD() => throw new NotImplementedException();
    public void OnSkillStateEnter() => throw new NotImplementedException();
    public void DespawnAllSkill(bool includePassive) => throw new NotImplementedException();

    /// <summary>The moment of release; called by clips.</summary>
    public void OnUseSkill() => throw new NotImplementedException();
}
