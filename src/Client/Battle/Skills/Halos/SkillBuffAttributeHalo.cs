namespace Game;

/// <summary>A halo that changes an attribute by a percentage of its original value plus a flat amount.</summary>
public abstract class SkillBuffAttributeHalo : SkillBuffOverlayHalo
{
    public bool add;
    [TemplateName("percent")] public SkillArg pct;
    public SkillArg value;
    public string buffEffect = "";

    public override void Affect(CharacterCom c) => Begin(c, Change(OriginOf(c), add, pct, value));

    protected virtual void Begin(CharacterCom c, float change) => Start(c, change, buffEffect);
    protected abstract float OriginOf(CharacterCom c);
}
