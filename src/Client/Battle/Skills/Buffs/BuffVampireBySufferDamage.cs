/*
 * Listens to the character's doHurt event while the buff is active and heals from there.
 */
namespace Game;

/// <summary>Makes every hit taken heal the character by a percentage of the life that it took.</summary>
public class BuffVampireBySufferDamage : BuffBaseOverlayWithEffect
{
    bool listens;

    public static void VampireBySufferDamage(CharacterCom character, float time, float value, string effect, int iconId)
    {
        var buff = character.characterBuff.BuffVampireBySufferDamage;
        buff.Start(time, value, effect, iconId);
        // A repeated application must not subscribe again, or one hit would heal twice; a buff
        // that didn't take effect must not listen at all.
        if (buff.listens || !buff.isAffect)
            return;
        buff.listens = true;
        character.characterHealth.doHurt += buff.OnHurt;
    }

    /// <summary>
    /// With a value of 20 and 150 life taken, this heals 30.
    /// </summary>
    void OnHurt(CharacterCom sufferer, float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? customArgs) =>
        sufferer.characterHealth.Cure(value * sufferer.characterHealth.LifeTaken * .01f, sufferer, false);

    public override void OnBuffStop()
    {
        base.OnBuffStop();
        character.characterHealth.doHurt -= OnHurt;
        listens = false;
    }
}
