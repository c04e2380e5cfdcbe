namespace GameClient;

/// <summary>Whether a skill can rise by a grade, or why not.</summary>
public enum SkillUpRatingState
{
    CanUpRating,
    NeedLevel,
    Locked,
    MaxRating,
    NeedMat,
}
