/*
 * Holds disableImmunity on the owner, which makes BuffImmunity.Immunity ignore new applications;
 * an immunity already running isn't ended here.
 */
namespace Game;

/// <summary>Prevents the character from gaining immunity.</summary>
public class SimpleDisableImmunityBuff : SimpleBuff
{
    protected override void SwitchOn(CharacterCom owner) => owner.characterBuff.disableImmunity = true;
    protected override void SwitchOff(CharacterCom owner) => owner.characterBuff.disableImmunity = false;
    protected override float Announce(CharacterCom owner) => time * GameFormula.CalcTough(owner, false);
}
