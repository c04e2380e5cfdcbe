namespace Game;

/// <summary>Protects a boss from skills that kill outright or swap life.</summary>
public class BuffSpecialSkillImmunity : BuffBase
{
    public const int BossIcon = 8025221;
}
