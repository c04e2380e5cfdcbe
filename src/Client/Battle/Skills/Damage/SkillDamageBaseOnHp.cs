namespace Game;

/// <summary>Deals a share of the target's life as damage.</summary>
public class SkillDamageBaseOnHp : SkillDamageSimple
{
    public enum Mode { Max, Current, LostHp }

    /// <summary>Whether the share is of the maximum, the current or the lost life.</summary>
    public Mode mode;

    /// <summary>The share in per cent.</summary>
    [TemplateName("percent")] public SkillArg Pct;

    /// <summary>The highest damage; 0 means no limit.</summary>
    public SkillArg MaxDamage;
    public bool IsExtra;

    public override void DamageObjectOnce(CharacterCom character) =>
        Deal(character, BoundedPart(character), IsDirect, IsExtra ? HitMarks.ForExtra : null);

    protected float BoundedPart(CharacterCom character)
    {
        var most = MaxDamage.Value(skillBase);
        return most == 0 ? Part(character) : Math.Min(Part(character), most);
    }

    protected float Part(CharacterCom character)
    {
        var health = character.characterHealth;
        return Pct.Value(skillBase) * .01f * mode switch
        {
            Mode.Max => health.HPMax,
            Mode.Current => health.HP,
            Mode.LostHp => health.HPMax - health.HP,
            _ => 0,
        };
    }
}
