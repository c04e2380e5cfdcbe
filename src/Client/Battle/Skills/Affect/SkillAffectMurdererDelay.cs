namespace Game;

/// <summary>The same from some time after the skill has come.</summary>
public class SkillAffectMurdererDelay : SkillAffectMurdererAtSpawned
{
    public float _delay = 1;

    protected override bool Reacts() => skillBase.Age >= _delay;
}
