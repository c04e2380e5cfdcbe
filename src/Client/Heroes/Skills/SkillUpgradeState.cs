namespace GameClient;

/// <summary>Whether a skill can rise by a level, or why not. MaxLimit means that the hero has to rise first.</summary>
public enum SkillUpgradeState
{
    CanUpgrade,
    MaxLimit,
    Locked,
    NeedUpRating,
    MaxLevel,
    NoSkillPoint,
    NoGold,
}
