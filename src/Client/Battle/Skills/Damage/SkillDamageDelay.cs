using System.Collections;

namespace Game;

/// <summary>The damage of this moment, dealt later. It is lost when the skill ends before.</summary>
public class SkillDamageDelay : SkillDamageSimple
{
    public float delayTime;

    public override void DamageObjectOnce(CharacterCom character) => DealLater(character, BaseDamage(character), false);

    protected void DealLater(CharacterCom character, float damage, bool direct, Dictionary<string, object>? marks = null)
    {
        StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return Wait.Seconds(delayTime);
            if (character)
                Deal(character, damage, direct, marks);
        }
    }
}
