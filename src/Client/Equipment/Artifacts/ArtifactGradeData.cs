namespace GameClient;

public class ArtifactGradeData(SqliteDataReader reader)
{
    /// <summary>1 is the best grade.</summary>
    public readonly int Grade = reader.GetValue<int>("Grade");
    public readonly string Name = reader.GetValue<string>("Name") ?? "";
    public readonly SpriteData Icon = Client.Icon[reader.GetValue<int>("Icon")];
    public readonly SpriteData Frame = Client.Icon[reader.GetValue<int>("Frame")];

    /// <summary>An artifact that is fed to another gives this much experience, plus <see cref="ExpConvert"/> times its own.</summary>
    public readonly int ExpBase = reader.GetValue<int>("ExpBase");
    public readonly float ExpConvert = reader.GetValue<float>("ExpConvert");
    public readonly int ResetCostGold = reader.GetValue<int>("ResetCostGold");
    public readonly int ExchangeCostGem = reader.GetValue<int>("ExchangeCostGem");
    public readonly float SkillBoost = reader.GetValue<float>("SkillBoost");
    public readonly int SkillLevel = reader.GetValue<int>("SkillLevel");
    public readonly SpriteData SkillFrame = Client.Icon[reader.GetValue<int>("SkillFrame")];
}
