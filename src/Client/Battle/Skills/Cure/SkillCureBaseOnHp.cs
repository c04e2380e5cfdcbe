namespace Game;

/// <summary>Gives back a part of the life: <see cref="SkillCureSimple.power"/> per cent.</summary>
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
