namespace Game;

/// <summary>Affects whoever hurts the user, starting after a delay.</summary>
public class SkillAffectMurdererDelay : SkillAffectMurdererAtSpawned
{
    [TemplateName("delay")] public float _delay = 1;

    protected override bool Reacts() => skillBase.Age >= _delay;
}
