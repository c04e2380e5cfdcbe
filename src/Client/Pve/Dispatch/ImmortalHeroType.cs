namespace GameClient;

/// <summary>The heroes that a dispatch task asks for.</summary>
public class ImmortalHeroType(SqliteDataReader reader)
{
    /// <summary>Also the bits that a hero's type must all have; 0 admits every hero.</summary>
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly string Description = reader.GetValue<string>("Description");
    public readonly int Honour = reader.GetValue<int>("Honour");
}
