namespace Game;

/// <summary>Switches the user's off-hand weapon to its special material.</summary>
public class SkillChangeViceWeaponMaterial : SkillChangeLook
{
    protected override void Change(CharacterRenderer look) => look.SetSpecialViceWeapon();
    protected override void Change(CharacterRenderer look, float seconds) => look.SetSpecialViceWeaponWithTimeLimit(seconds);
    protected override void ChangeBack(CharacterRenderer look) => look.SetNormalViceWeapon();
}
