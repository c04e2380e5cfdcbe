namespace Game;

/// <summary>A hit.</summary>
public class SkillArtifactDamagePhysic : SkillArtifactStrike
{
    public override void DamageObjectOnce(CharacterCom character) => Deal(character, Power, false);
}
