namespace Game;

/// <summary>The base of components that change an attribute of the affected character for a time.</summary>
public abstract class SkillBuffForATime : SkillBuffAssist
{
    [TemplateName("affects")] public SkillAffectIndex acceptAffectIndex;
    public SkillArg time, value;
    [TemplateName("percent")] public SkillArg pct;

    /// <summary>Whether the attribute rises or falls.</summary>
    public bool add;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[acceptAffectIndex] += HandleOnSkillAffect;

    protected abstract void HandleOnSkillAffect(CharacterCom c);

    protected float Change(float origin) => Change(origin, add, pct, value);
    protected float Lasting(CharacterCom c) => Lasting(c, add, time);
}
