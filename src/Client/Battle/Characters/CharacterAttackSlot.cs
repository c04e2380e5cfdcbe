namespace Game;

/// <summary>One swing of a normal attack: a skill that is aimed at the attack's target.</summary>
public class CharacterAttackSlot : CharacterSkillSlot
{
    /// <summary>The body lunges forward during the swing.</summary>
    public bool Shift;

    public void InitAttackSlot(CharacterAttack attackCom, int attackIndex) => throw new NotImplementedException();
    public override void Prepare(SkillUseInfo? useInfo) => throw new NotImplementedException();
}
