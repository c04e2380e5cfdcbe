namespace GameClient;

/// <summary>A talent with its place in an artifact's slots or in its list of discarded talents.</summary>
public class DiscardArtifactData(int index, ArtifactSkillData? data)
{
    public readonly int index = index;
    public ArtifactSkillData? data = data;
}
