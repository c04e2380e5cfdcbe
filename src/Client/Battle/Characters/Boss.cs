namespace Game;

/// <summary>Marks a strong enemy.</summary>
public class Boss : CharacterCom
{
    /// <summary>Those that live.</summary>
    public static readonly List<Boss> bossList = [];
    public static Action? OnBossComAdd;

    public Enemy? EnmeyCom;
}
