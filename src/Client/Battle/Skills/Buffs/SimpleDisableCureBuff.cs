/*
 * Sets disableCure on the owner's health while the component is on.
 */
namespace Game;

/// <summary>Prevents healing.</summary>
public class SimpleDisableCureBuff : SimpleBuff
{
    public int IconId;

    protected override void SwitchOn(CharacterCom owner) => owner.characterHealth.disableCure = true;
    protected override void SwitchOff(CharacterCom owner) => owner.characterHealth.disableCure = false;

    protected override float Announce(CharacterCom owner)
    {
        // Stored back in time, so the icon and the component's removal use the same
        // toughness-adjusted duration.
        time *= GameFormula.CalcTough(owner, false);
        owner.characterBuff.OnBuffIconAdd?.Invoke(time, IconId);
        return time;
    }
}
