namespace GameClient;

/// <summary>What a gem adds to the piece that holds it.</summary>
public class EquipGemData(SqliteDataReader reader)
{
    public readonly int GemID = reader.GetValue<int>("ItemID");
    public readonly int InlayStamina = reader.GetValue<int>("Up_Cost");

    /// <summary>The stamina for upgrading the gem in its socket. Taking it out is free.</summary>
    public readonly int UnInlayStamina = reader.GetValue<int>("Down_Cost");
    public readonly string Desc = reader.GetValue<string>("Desc");
    public readonly PrimaryAttr Attr = new(reader);
    public readonly ExtraBuff Buff = new(reader);
    public readonly Color Color = Color.Parse(reader.GetValue<string>("Color"));
}
