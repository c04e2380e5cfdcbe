namespace GameClient;

public partial class HeroInfo
{
    /// <summary>The artifact that the hero's team lends for a battle.</summary>
    public ArtifactInfo? Artifact;

    public void LoadArtifact(ArtifactInfo? artifact)
    {
        Artifact = artifact;
        CalcProperty();
    }
}
