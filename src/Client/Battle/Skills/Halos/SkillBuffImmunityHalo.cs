namespace Game;

/// <summary>Less damage from every hit that they take: per cent, and an amount.</summary>
public class SkillBuffImmunityHalo : SkillBuffOverlayHalo
{
    public SkillArg ImmunityLevel, ReduceDamage;
    public string BuffEffect = "";

    public override void Affect(CharacterCom c) => Start(c, ImmunityLevel.Value(skillBase), BuffEffect, ReduceDamage.Value(skillBase));

    protected override BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder) => holder.buffImmunity;
}
