namespace Game;

/// <summary>Gives the user's weapon a material from the skill's template.</summary>
public class SkillChangeWeaponMaterialWithMaterial : SkillChangeMaterial
{
    public Material WeaponMaterial;

    protected override void Change(CharacterRenderer look) => look.SetSpecialWeapon(WeaponMaterial);
    protected override void Change(CharacterRenderer look, float seconds) => look.SetSpecialWeaponWithTimeLimit(seconds, WeaponMaterial);
    protected override void ChangeBack(CharacterRenderer look) => look.SetNormalWeapon();
}
