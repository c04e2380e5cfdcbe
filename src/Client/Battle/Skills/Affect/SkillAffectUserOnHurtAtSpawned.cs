namespace Game;

/// <summary>Affects whoever hurts the user, by chance.</summary>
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
