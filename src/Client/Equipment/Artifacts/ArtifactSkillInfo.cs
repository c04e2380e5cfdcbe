namespace GameClient;

/// <summary>The main skill of an artifact, or the skill of one of its talents.</summary>
public class ArtifactSkillInfo : SkillInfo
{
    /// <summary>The one effect parameter of a main skill that grows with the artifact's level; the others follow its grade.</summary>
    public const int CustomColumn = 0;

    /// <summary>Null for a talent.</summary>
    public readonly ArtifactGradeData? Grade;

    public ArtifactSkillInfo(int skillID, int level) : base(skillID) => Level = level;

    public ArtifactSkillInfo(int skillID, ArtifactGradeData grade, int level) : this(skillID, level + 1)
    {
        Grade = grade;
        CalcCdTime();
    }

    public void CalcCdTime() => CDTimePlus = Data.CDTime * (1 - (Grade?.SkillBoost ?? 0));

    public override float? GetEffectParam(int index) =>
        index == CustomColumn || Grade == null ? base.GetEffectParam(index) : Data.GetEffectParam(index, Grade.SkillLevel, 1);
}
