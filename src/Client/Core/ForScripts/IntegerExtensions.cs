namespace Tz4;

public static class IntegerExtensions
{
    /// <summary>"1st", "2nd", "13th"; numbers below 1 as they are.</summary>
    public static string GetOrdinal(this int value) => value + (value % 100, value % 10) switch
    {
        _ when value <= 0 => "",
        (11 or 12 or 13, _) => "th",
        (_, 1) => "st",
        (_, 2) => "nd",
        (_, 3) => "rd",
        _ => "th",
    };
}
