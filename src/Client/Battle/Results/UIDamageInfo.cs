namespace GameUI;

/// <summary>The damage dealt by a hero and by its whole side.</summary>
public class UIDamageInfo(float totleDamage, Game.HeroDamageStatis damage, bool isMine)
{
    public readonly bool isMine = isMine;
    public readonly float TotleDamage = totleDamage;
    public readonly Game.HeroDamageStatis Damage = damage;
}
