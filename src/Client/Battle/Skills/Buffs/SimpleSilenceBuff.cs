/*
 * Interrupts the owner's current skill, then keeps silent set until the component is disabled.
 */
namespace Game;

/// <summary>Prevents casting skills.</summary>
public class SimpleSilenceBuff : SimpleBuff
{
    public int IconId;

    protected override void SwitchOn(CharacterCom owner)
    {
        owner.characterSkill.InteruptSkill();
        owner.characterSkill.silent = true;
    }

    protected override void SwitchOff(CharacterCom owner) => owner.characterSkill.silent = false;

    protected override float Announce(CharacterCom owner)
    {
        // Updates time before the icon event, so that the icon lasts as long as the silence.
        time *= GameFormula.CalcTough(owner, true);
        owner.characterBuff.OnBuffIconAdd?.Invoke(time, IconId);
        return time;
    }
}
