namespace Game;

/// <summary>The same from some time after the skill has come.</summary>
public class SkillAffectUserOnHurtDelay : SkillAffectUserOnHurtAtSpawned
{
    public float _delay = 1;

    protected override bool Reacts() => skillBase.Age >= _delay && base.Reacts();
}
