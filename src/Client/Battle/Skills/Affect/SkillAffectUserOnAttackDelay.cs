namespace Game;

/// <summary>The same from some time after the skill has come.</summary>
public class SkillAffectUserOnAttackDelay : SkillAffectUserOnAttackAtSpawned
{
    public float _delay = 1;

    protected override void HandleOnUserAttack()
    {
        if (skillBase.Age >= _delay)
            base.HandleOnUserAttack();
    }
}
