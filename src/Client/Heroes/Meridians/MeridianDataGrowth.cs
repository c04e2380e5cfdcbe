namespace GameClient;

/// <summary>What each attribute of a meridian point gains with each rank.</summary>
public struct MeridianDataGrowth
{
    public float LifeGrowth;
    public float AromorGrowth;
    public float AttackGrowth;
    public float CriticalGrowth;
    public float CriticalLvGrowth;
    public float DeCriticalGrowth;
    public float VampirismGrowth;
    public float DeArmorGrowth;
    public float HitGrowth;
    public float DodgeGrowth;
    public float DeDamageGrowth;
    public float AttackRateGrowth;

    /// <summary>Adds <paramref name="rank"/> steps of growth to every attribute that is not 0. The further attributes don't grow.</summary>
    public readonly void CalcGrowth(int rank, ref PrimaryAttr attr, ref ExtraBuff buff, ref MeridianExtraAttr extraAttr)
    {
        Grow(ref attr.Life, LifeGrowth);
        Grow(ref attr.Armor, AromorGrowth);
        Grow(ref attr.Attack, AttackGrowth);
        Grow(ref buff.Critical, CriticalGrowth);
        Grow(ref buff.CriticalLv, CriticalLvGrowth);
        Grow(ref buff.DeCritical, DeCriticalGrowth);
        Grow(ref buff.Vampirism, VampirismGrowth);
        Grow(ref buff.DeArmor, DeArmorGrowth);
        Grow(ref buff.Dodge, DodgeGrowth);
        Grow(ref buff.DeDamage, DeDamageGrowth);
        Grow(ref buff.Hit, HitGrowth);

        void Grow(ref float value, float growth)
        {
            if (value != 0)
                value += rank * growth;
        }
    }
}
