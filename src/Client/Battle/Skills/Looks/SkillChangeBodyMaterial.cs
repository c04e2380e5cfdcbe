namespace Game;

/// <summary>Gives the user's body a material from the skill's template.</summary>
public class SkillChangeBodyMaterial : SkillChangeMaterial
{
    public Material BodyMaterial;

    protected override void Change(CharacterRenderer look) => look.SetSpecialBody(BodyMaterial);
    protected override void Change(CharacterRenderer look, float seconds) => look.SetSpecialBodyWithTimeLimit(seconds, BodyMaterial);
    protected override void ChangeBack(CharacterRenderer look) => look.SetNormalBody();
}
