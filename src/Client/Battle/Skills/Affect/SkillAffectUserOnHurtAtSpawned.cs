namespace Game;

/// <summary>Has a chance to affect whoever hurts the user.</summary>
public class SkillAffectUserOnHurtAtSpawned : SkillAffectMurdererAtSpawned
{
    public SkillArg rate;

    protected override bool Reacts()
    {
        if (!Happens(rate))
            return false;
        ShowSkillName();
        return true;
    }
}
