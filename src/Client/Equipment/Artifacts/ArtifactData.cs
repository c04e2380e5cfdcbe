namespace GameClient;

/// <summary>A kind of artifact.</summary>
public class ArtifactData
{
    public readonly int ID;
    public readonly string Name = "";
    public readonly string Description = "";
    public readonly SpriteData Icon;
    public readonly SpriteData Pic;
    public readonly ArtifactGradeData Grade;

    /// <summary>A material can only be fed to other artifacts.</summary>
    public readonly bool IsMat;

    /// <summary>The attributes at level 0.</summary>
    public readonly PrimaryAttr BaseAttr;

    /// <summary>The gain with each level.</summary>
    public readonly PrimaryAttr PlusAttr;

    /// <summary>1 for each attribute that descriptions stress.</summary>
    public readonly PrimaryAttr HighLight;
    public readonly TimeType TimeType;
    public readonly long Time;

    public ArtifactData(SqliteDataReader reader)
    {
        ID = reader.GetValue<int>("ID");
        Name = reader.GetValue<string>("Name") ?? "";
        Description = reader.GetValue<string>("Description") ?? "";
        Icon = Client.Icon[reader.GetValue<int>("Icon")];
        Pic = Client.Icon[reader.GetValue<int>("Pic")];
        Grade = Client.Artifact.Grades[reader.GetValue<int>("Grade")];
        IsMat = reader.GetValue<bool>("IsMat");
        (BaseAttr.Life, PlusAttr.Life, HighLight.Life) = ReadAttribute(reader, "Life");
        (BaseAttr.Attack, PlusAttr.Attack, HighLight.Attack) = ReadAttribute(reader, "Attack");
        (BaseAttr.Armor, PlusAttr.Armor, HighLight.Armor) = ReadAttribute(reader, "Armor");
        TimeType = (TimeType)reader.GetValue<int>("TimeType");
        if (TimeType != TimeType.Always)
            Time = reader.GetValue<long>("Time");
    }

    /// <summary>For battles that run without the tables.</summary>
    internal ArtifactData(PrimaryAttr attr) => BaseAttr = attr;

    /// <summary>The item that grants this artifact.</summary>
    public ItemData? FindRewardData() => Client.Item.GetItems(ItemType.RewardArtifact).Find(item => item.ItemParam == ID);

    /// <summary>A cell is "base|gain"; any third part highlights the attribute.</summary>
    static (float Base, float Plus, float HighLight) ReadAttribute(SqliteDataReader reader, string column)
    {
        var parts = reader.GetValue<string>(column).Split('|');
        return (float.Parse(parts[0]), float.Parse(parts[1]), parts.Length > 2 ? 1 : 0);
    }
}
