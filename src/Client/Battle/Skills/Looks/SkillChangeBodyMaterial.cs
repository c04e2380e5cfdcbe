namespace Game;

public class SkillChangeBodyMaterial : SkillChangeMaterial
{
    public Material BodyMaterial;

    protected override void Change(CharacterRenderer look) => look.SetSpecialBody(BodyMaterial);
    protected override void Change(CharacterRenderer look, float seconds) => look.SetSpecialBodyWithTimeLimit(seconds, BodyMaterial);
    protected override void ChangeBack(CharacterRenderer look) => look.SetNormalBody();
}
