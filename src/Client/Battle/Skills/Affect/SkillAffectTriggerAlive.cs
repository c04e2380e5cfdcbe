/*
 * Handles each character that enters the trigger, in a fixed order: things are only touched,
 * others are checked against the target filter, affected if alive, and then the skill may end.
 * Subclasses replace the handler but reuse IsMeant and ShowTouch.
 */
namespace Game;

/// <summary>Affects characters that enter the skill's trigger volume.</summary>
public class SkillAffectTriggerAlive : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;
    public bool onlyAffectTarget, hitEffectOnTarget, despawnAfterAffect;

    protected override void OnCreated() => skillBase.doSkillTriggerEnter += skillBase_doSkillTriggerEnemy;

    protected virtual void skillBase_doSkillTriggerEnemy(CharacterCom character)
    {
        if (!Object.ActiveInTree)
            return;
        // A thing with listeners gets a hurt event of 0 damage and neither ends the skill nor
        // shows a hit.
        if (IsThing(character) && character.characterHealth.doHurt is { } touch)
        {
            touch(character, 0, user, false, null);
            return;
        }
        if (!IsMeant(character))
            return;
        // A dead character is not affected, yet still ends the skill and shows the hit.
        if (IsAlive(character))
            skillBase.Affect(affectIndex, character);
        if (despawnAfterAffect)
            skillBase.Despawn();
        ShowTouch(character);
    }

    protected bool IsMeant(CharacterCom character) => !onlyAffectTarget || IsTarget(character);

    protected void ShowTouch(CharacterCom character)
    {
        if (hitEffectOnTarget)
            ShowHitOn(character);
        else
            ShowHit();
    }
}
