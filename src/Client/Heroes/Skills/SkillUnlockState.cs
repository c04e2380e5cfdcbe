namespace GameClient;

/// <summary>Whether a skill can be unlocked, or why not.</summary>
public enum SkillUnlockState
{
    CanUnlock,
    Unlocked,
    NeedRating,
    NoGold,
}
