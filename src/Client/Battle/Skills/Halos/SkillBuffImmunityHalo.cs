namespace Game;

/// <summary>A halo that reduces the damage taken, by a percentage and a flat amount.</summary>
public class SkillBuffImmunityHalo : SkillBuffOverlayHalo
{
    [TemplateName("percent")] public SkillArg ImmunityLevel;
    [TemplateName("value")] public SkillArg ReduceDamage;
    public string BuffEffect = "";

    public override void Affect(CharacterCom c) => Start(c, ImmunityLevel.Value(skillBase), BuffEffect, ReduceDamage.Value(skillBase));

    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffImmunity;
}
