namespace Game;

/// <summary>Deals damage in proportion to the artifact's attack.</summary>
public class SkillArtifactDamagePhysic : SkillArtifactStrike
{
    public override void DamageObjectOnce(CharacterCom character) => Deal(character, Power, false);
}
