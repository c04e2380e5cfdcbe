namespace Game;

/// <summary>Raises armour for the rest of the fight, in proportion to the artifact's armour.</summary>
public class SkillBuffArtifactPhysicsArmor : SkillArtifactArmor
{
    protected override string Word => "护甲提升";

    protected override void Strengthen(CharacterCom character, float value, float time) =>
        BuffChangeDefense.ChangeDefense(character, value, time, buffEffect, 0);
}
