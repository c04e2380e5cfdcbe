namespace Game;

/// <summary>Raises armour for the rest of the fight, in proportion to the artifact's armour.</summary>
public class SkillBuffArtifactMagicArmor : SkillArtifactArmor
{
    protected override string Word => "魔法护甲提升";

    protected override void Strengthen(CharacterCom character, float value, float time) =>
        BuffChangeMagicDefense.ChangeMagicDefense(character, value, time, buffEffect, 0);
}
