namespace GameClient;

/// <summary>The player's current fight and the constants of all fights.</summary>
public partial class ModGame : ClientModule
{
    public GameMode Mode;
    public MapInfo? MapInfo;

    /// <summary>Seconds.</summary>
    public int TimeLimit;

    /// <summary>The bounds of the seconds between two skills that a fighter uses by itself.</summary>
    public float SkillScanIntervalMin = 1, SkillScanIntervalMax = 2;

    /// <summary>Factors of <see cref="Game.GameFormula"/>.</summary>
    public float SkillRate, Critical, DeControl, DeDebuff, Hit, Crirical_a, Crirical_b, DeArmor, Vampirism, DeDamage, Dodge, Tough, Restraint;

    public bool MakeEnemyFoolish => Mode is GameMode.Campaign or GameMode.Trial;
    public float BoostTimeScale => Client.System.GetMiscValue<float>("Game.BoostTimeScale");

    public override void InitData(DbAccess db)
    {
        SkillRate = Factor("SkillRate");
        Critical = Factor("Critical");
        Crirical_a = Factor("Critical_a");
        Crirical_b = Factor("Critical_b");
        DeArmor = Factor("DeArmor");
        DeControl = Factor("DeControl");
        DeDamage = Factor("DeDamage");
        DeDebuff = Factor("DeDebuff");
        Dodge = Factor("Dodge");
        Hit = Factor("Hit");
        Vampirism = Factor("Vampirism");
        Tough = Factor("Tough");
        Restraint = Factor("Restraint");

        static float Factor(string name) => Client.System.GetMiscValue<float>("Game." + name);
    }
}
