namespace Game;

/// <summary>Deals extra damage that grows with the number of characters an area search has found.</summary>
public class SkillExtraDamageByHitCount : SkillExtraDamage
{
    public SkillArg ExtraDamagePerHit;

    /// <summary>The number of characters in the last search.</summary>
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
