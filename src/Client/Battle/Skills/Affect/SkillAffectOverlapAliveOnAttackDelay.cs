namespace Game;

/// <summary>Has a chance to affect the area around the user at each attack, starting after a delay.</summary>
public class SkillAffectOverlapAliveOnAttackDelay : SkillAffectOverlapAliveOnAttackAtSpawned
{
    public float _delay = 1;

    protected override void HandleOnUserAttack()
    {
        if (skillBase.Age >= _delay)
            base.HandleOnUserAttack();
    }
}
