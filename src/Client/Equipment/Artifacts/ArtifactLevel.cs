namespace GameClient;

/// <summary>Experience only fills the bar of an artifact's level; it takes a breach to reach the next one.</summary>
public class ArtifactLevel() : LevelModel(0, 0)
{
    public override int MaxLevel => Level;
    public override int MinLevel => 0;
    public ArtifactLevelData Data => Client.Artifact.Levels[Level];

    /// <summary>How full the bar is, from 0 to 1.</summary>
    public float Progress => NowLevelMaxExp > 0 ? (float)NowLevelExp / NowLevelMaxExp : 1;

    public string ExpText => NowLevelMaxExp > 0 ? $"{NowLevelExp:#,0}/{NowLevelMaxExp:#,0}" : "已满级";

    public override int GetExpByLevel(int level) => Client.Artifact.Levels.GetValueOrDefault(level)?.Exp ?? 0;
}
