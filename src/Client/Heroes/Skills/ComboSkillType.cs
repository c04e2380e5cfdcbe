namespace GameClient;

/// <summary>Whether the heroes of a combo must be owned or stand in one team.</summary>
public enum ComboSkillType
{
    Own = 1,
    InTeam,

    /// <summary>Matches both types in searches.</summary>
    All,
}
