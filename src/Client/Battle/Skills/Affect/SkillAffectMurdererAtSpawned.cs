/*
 * Listens to the user's hurt event from spawn to despawn and passes whoever dealt the hit to the
 * skill's affect index. Subclasses narrow this by overriding Reacts, which is asked anew at each
 * hit.
 */
namespace Game;

/// <summary>Affects any fighter that hurts the user.</summary>
public class SkillAffectMurdererAtSpawned : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;

    protected override void OnCreated()
    {
        skillBase.doSkillSpawned += () => user.characterHealth.doHurt += HandleOnUserHurt;
        skillBase.doSkillDespawn += () => user.characterHealth.doHurt -= HandleOnUserHurt;
    }

    void HandleOnUserHurt(CharacterCom suffer, float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? args)
    {
        // A hit without a living reference to its dealer has nobody to affect.
        if (Reacts() && murderer)
            skillBase.Affect(affectIndex, murderer);
    }

    protected virtual bool Reacts() => true;
}
