/*
 * Listens to the owner's doHurt event and answers each unmarked hit with damage to its source. The
 * duration ignores toughness.
 */
namespace Game;

/// <summary>Returns part of the damage taken to the attacker.</summary>
public class SimpleReboundBuff : SimpleBuff
{
    public float reboundDamage;

    /// <summary>The returned share of each hit's damage.</summary>
    public float percent;

    protected override void SwitchOn(CharacterCom owner) => owner.characterHealth.doHurt += OnCharacterHurt;
    protected override void SwitchOff(CharacterCom owner) => owner.characterHealth.doHurt -= OnCharacterHurt;
    protected override float Announce(CharacterCom owner) => time;

    public void OnCharacterHurt(CharacterCom ssuffer, float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? args)
    {
        // Hits marked as rebound are skipped, or two characters with this buff could return one
        // hit endlessly. With reboundDamage 10 and percent 20, a hit of 200 returns 50.
        if (args?.ContainsKey(HitMarks.ReBound) != true)
            murderer.characterHealth.Damage(critical, reboundDamage + percent / 100 * damage, false, ssuffer, true, HitMarks.ForReBound);
    }
}
