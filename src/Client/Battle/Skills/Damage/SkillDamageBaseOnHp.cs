namespace Game;

/// <summary>Takes a part of the life.</summary>
public class SkillDamageBaseOnHp : SkillDamageSimple
{
    public enum Mode { Max, Current, LostHp }

    /// <summary>Of the whole life, of what is left or of what is gone.</summary>
    public Mode mode;

    /// <summary>Per cent.</summary>
    public SkillArg Pct;

    /// <summary>0 for no bound.</summary>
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
