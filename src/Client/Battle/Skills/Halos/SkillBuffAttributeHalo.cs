namespace Game;

/// <summary>A halo that raises or lowers a number of everybody by a share of what he has of it, and by an amount.</summary>
public abstract class SkillBuffAttributeHalo : SkillBuffOverlayHalo
{
    public bool add;
    public SkillArg pct, value;
    public string buffEffect = "";

    public override void Affect(CharacterCom c) => Begin(c, Change(OriginOf(c), add, pct, value));

    protected virtual void Begin(CharacterCom c, float change) => Start(c, change, buffEffect);
    protected abstract float OriginOf(CharacterCom c);
}
