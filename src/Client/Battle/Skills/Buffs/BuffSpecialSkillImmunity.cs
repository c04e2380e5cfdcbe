namespace Game;

/// <summary>Skills that would kill or silence lesser fighters spare him.</summary>
public class BuffSpecialSkillImmunity : BuffBase
{
    public const int BossIcon = 8025221;
}
