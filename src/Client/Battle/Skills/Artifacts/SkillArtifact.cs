namespace Game;

/// <summary>For parts that are as strong as the artifact of the user's side.</summary>
public abstract class SkillArtifact : SkillStrike
{
    /// <summary>None when the side has no artifact.</summary>
    protected PrimaryAttr? ArtifactAttr => Client.Game.GetAllyArtifact(user.characterState.union)?.Attr;
}
