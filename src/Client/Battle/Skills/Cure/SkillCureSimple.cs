namespace Game;

/// <summary>Heals by the cure formula.</summary>
public class SkillCureSimple : SkillCure
{
    /// <summary>When set, the user is healed instead, once for each affected character.</summary>
    public bool CureSelf;
    public int separate = 1;

    /// <summary>A flat amount added to the user's power.</summary>
    public SkillArg power;

    public override void HandledoSkillAffect(CharacterCom character) => Cure(CureSelf ? user : character);

    public override void Cure(CharacterCom character) => Cure(character, Formula(character, power, out var critical), critical);
}
