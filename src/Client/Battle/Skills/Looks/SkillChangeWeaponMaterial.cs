/*
 * Supplies the weapon calls for SkillChangeLook, which picks the unlimited one when Passive, else
 * the timed one, and changes back only when Passive.
 */
namespace Game;

/// <summary>Switches the user's weapon to its special material.</summary>
public class SkillChangeWeaponMaterial : SkillChangeLook
{
    protected override void Change(CharacterRenderer look) => look.SetSpecialWeapon();
    protected override void Change(CharacterRenderer look, float seconds) => look.SetSpecialWeaponWithTimeLimit(seconds);
    protected override void ChangeBack(CharacterRenderer look) => look.SetNormalWeapon();
}
