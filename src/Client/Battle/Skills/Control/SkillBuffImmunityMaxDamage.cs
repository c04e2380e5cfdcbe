namespace Game;

/// <summary>A halo that limits the damage of each hit taken.</summary>
public class SkillBuffImmunityMaxDamage : SkillBuffHaloBase
{
    /// <summary>The limit in per cent of the maximum life.</summary>
    [TemplateName("percent")] public SkillArg hurtMax;

    public override void Affect(CharacterCom c)
    {
        c.characterHealth.onBeforeHurt += Limit;
        alreadyAffectBuff.Add(c.characterBuff, null);
    }

    protected override void End(CharacterBuff holder, BuffOverlayInfo? overlay) => holder.characterHealth.onBeforeHurt -= Limit;

    float Limit(CharacterCom suffer, float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? args) =>
        Math.Min(damage, suffer.characterHealth.HPMax * hurtMax.Value(skillBase) / 100);
}
