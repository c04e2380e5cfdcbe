namespace Game;

/// <summary>Heals <see cref="SkillCureSimple.power"/> per cent of the maximum, current or lost life.</summary>
public class SkillCureBaseOnHp : SkillCureSimple
{
    public CureByHpType CureType;

    public override void Cure(CharacterCom character)
    {
        var health = character.characterHealth;
        Cure(character, power.Value(skillBase) * .01f * CureType switch
        {
            CureByHpType.MaxHp => health.HPMax,
            CureByHpType.CurrentHp => health.HP,
            CureByHpType.LostHp => health.HPMax - health.HP,
            _ => 0,
        });
    }
}
