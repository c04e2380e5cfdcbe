namespace GameClient;

/// <summary>An altar's row of the table: its prices and its free draws.</summary>
public class AltarData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly string Name = reader.GetValue<string>("Name");

    /// <summary>The position on the altar screen, from 0.</summary>
    public readonly int Index = reader.GetValue<int>("AltarIndex");

    /// <summary>Seconds between free draws.</summary>
    public readonly int FreeCD = reader.GetValue<int>("FreeCD");

    /// <summary>Free draws a day. With 0, only <see cref="FreeCD"/> limits them.</summary>
    public readonly int FreeLimit = reader.GetValue<int>("FreeLimit");
    public readonly ItemData Currency = Client.Item[reader.GetValue<int>("CurrencyID")]!;
    public readonly AltarCall Call_1 = new(reader, "Call_1");
    public readonly AltarCall Call_10 = new(reader, "Call_10");
    public readonly AltarCall Call_100 = new(reader, "Call_100");
    public readonly string Call_10_Tip = reader.GetValue<string>("Call_10_Tip");
    public readonly string Call_100_Tip = reader.GetValue<string>("Call_100_Tip");
}
