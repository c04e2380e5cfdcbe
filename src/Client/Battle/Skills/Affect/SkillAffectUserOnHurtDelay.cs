namespace Game;

/// <summary>Has a chance to affect whoever hurts the user, starting after a delay.</summary>
public class SkillAffectUserOnHurtDelay : SkillAffectUserOnHurtAtSpawned
{
    [TemplateName("delay")] public float _delay = 1;

    protected override bool Reacts() => skillBase.Age >= _delay && base.Reacts();
}
