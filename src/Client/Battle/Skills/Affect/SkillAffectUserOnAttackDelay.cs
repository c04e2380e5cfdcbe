namespace Game;

/// <summary>Has a chance to affect the user at each attack, starting after a delay.</summary>
public class SkillAffectUserOnAttackDelay : SkillAffectUserOnAttackAtSpawned
{
    [TemplateName("delay")] public float _delay = 1;

    protected override void HandleOnUserAttack()
    {
        if (skillBase.Age >= _delay)
            base.HandleOnUserAttack();
    }
}
