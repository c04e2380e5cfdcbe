namespace Game;

/// <summary>How a fighter acts by itself.</summary>
public class AIBase(CharacterAI ai)
{
    public readonly CharacterAI ai = ai;
    public Hero? Hero;
    public float useSkillInterval = 2, timer;

    /// <summary>None until the skills are known.</summary>
    public List<CharacterSkillSlot>? useableSkills;

    public float RandomBetweenSkillInterval => throw new NotImplementedException();

    public virtual void Dispose() => throw new NotImplementedException();
    public virtual void OnSkillPrepare(CharacterCom c, SkillUseInfo useInfo, CharacterSkillSlot slot) => throw new NotImplementedException();
    public virtual void Update() => throw new NotImplementedException();
    public virtual void OnIdleEnd() { }
    public virtual void OnHurt(float damage, CharacterCom murderer) => throw new NotImplementedException();
    public virtual void OnFindTarget(CharacterCom target) => throw new NotImplementedException();
    public virtual void CheckUseSkill() => throw new NotImplementedException();
    public virtual void UpdateUseableSkill() => throw new NotImplementedException();

    public void CheckFindPath() => throw new NotImplementedException();
    public void UseSkill(int index) => throw new NotImplementedException();
}
