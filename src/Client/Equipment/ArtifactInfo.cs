namespace GameClient;

/// <summary>An artifact of a player.</summary>
public class ArtifactInfo(JObject json, int index)
{
    public int ID = json["ID"].OptInt(0);
    public int Index = index;
    public SkillInfo? MainSkill;

    /// <summary>At its present level.</summary>
    public PrimaryAttr Attr;
}
