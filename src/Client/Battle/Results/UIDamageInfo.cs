namespace GameUI;

/// <summary>What a hero has dealt, and what the whole side has.</summary>
public class UIDamageInfo(float totleDamage, Game.HeroDamageStatis damage, bool isMine)
{
    public readonly bool isMine = isMine;
    public readonly float TotleDamage = totleDamage;
    public readonly Game.HeroDamageStatis Damage = damage;
}
