namespace Game;

/// <summary>A cure.</summary>
public class SkillArtifactCure : SkillArtifactStrike
{
    public override void DamageObjectOnce(CharacterCom character) => Heal(character, Power);
}
