namespace Game;

/// <summary>More for each one whom a search has found.</summary>
public class SkillExtraDamageByHitCount : SkillExtraDamage
{
    public SkillArg ExtraDamagePerHit;

    /// <summary>How many they were.</summary>
    public int Mul;

    protected override void OnCreated()
    {
        base.OnCreated();
        skillBase.OnAffectPre += Count;
    }

    void Count(List<CharacterCom>? found)
    {
        if (found is null)
            Log.Error("影响列表为空！");
        else
            Mul = found.Count;
    }

    public override void DamageObjectOnce(CharacterCom character) =>
        DealExtra(character, Extra(character, ExtraDamagePerHit.Value(skillBase) * Mul));
}
