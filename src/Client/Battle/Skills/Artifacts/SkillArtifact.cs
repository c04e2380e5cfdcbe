namespace Game;

/// <summary>The base of components whose strength depends on the artifact of the user's side.</summary>
public abstract class SkillArtifact : SkillStrike
{
    /// <summary>Null when the side has no artifact.</summary>
    protected PrimaryAttr? ArtifactAttr => Client.Game.GetAllyArtifact(user.characterState.union)?.Attr;
}
