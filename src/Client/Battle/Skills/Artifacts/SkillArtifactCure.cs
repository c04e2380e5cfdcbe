namespace Game;

/// <summary>Heals in proportion to the artifact's attack.</summary>
public class SkillArtifactCure : SkillArtifactStrike
{
    public override void DamageObjectOnce(CharacterCom character) => Heal(character, Power);
}
