namespace Game;

/// <summary>Divides the damage among all characters that an area search has found.</summary>
public class SkillDamageAverage : SkillDamageSimple
{
    protected override void OnCreated()
    {
        base.OnCreated();
        skillBase.OnAffectPre += found => damageSeparate = Math.Max(found.Count, 1);
    }
}
