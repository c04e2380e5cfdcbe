namespace Game;

/// <summary>A cure by the formula.</summary>
public class SkillCureSimple : SkillCure
{
    /// <summary>Cures the user, once for each one whom the skill affects.</summary>
    public bool CureSelf;
    public int separate = 1;

    /// <summary>Comes to the user's own power.</summary>
    public SkillArg power;

    public override void HandledoSkillAffect(CharacterCom character) => Cure(CureSelf ? user : character);

    public override void Cure(CharacterCom character) => Cure(character, Formula(character, power, out var critical), critical);
}
