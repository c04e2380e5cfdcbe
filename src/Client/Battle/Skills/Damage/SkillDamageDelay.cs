using System.Collections;

namespace Game;

/// <summary>Computes the damage at once and deals it after a delay. It is lost if the skill ends earlier.</summary>
public class SkillDamageDelay : SkillDamageSimple
{
    [TemplateName("delay")] public float delayTime;

    public override void DamageObjectOnce(CharacterCom character) => DealLater(character, BaseDamage(character), false);

    protected void DealLater(CharacterCom character, float damage, bool direct, Dictionary<string, object>? marks = null)
    {
        // Another damage of the same hit can have ended the fight, and the skill with it.
        if (Object.ActiveInTree)
            StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return Wait.Seconds(delayTime);
            if (character)
                Deal(character, damage, direct, marks);
        }
    }
}
