namespace GameUI;

public enum AltarCallType
{
    /// <summary>The free or the single draw.</summary>
    Call1,
    Call10,
    Call100,
}
