namespace Game;

/// <summary>Those whom a search has found share the damage.</summary>
public class SkillDamageAverage : SkillDamageSimple
{
    protected override void OnCreated()
    {
        base.OnCreated();
        skillBase.OnAffectPre += found => damageSeparate = Math.Max(found.Count, 1);
    }
}
