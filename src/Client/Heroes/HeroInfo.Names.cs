namespace GameClient;

public partial class HeroInfo
{
    /// <summary>The name, followed from rating 1 on by the separator and the rating.</summary>
    public string RatedName(string separator) => Rating >= 1 ? $"{Data.NameColored}{separator}{Rating}" : Data.NameColored;
}
