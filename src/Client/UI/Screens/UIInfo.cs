namespace GameUI;

/// <summary>Flags that tell where a new player is in the opening of the game.</summary>
public static class UIInfo
{
    static readonly Purpose<MapInfo?> chosenLevel = new(null);

    /// <summary>The account has no hero yet.</summary>
    [field: PerAccount] public static bool IsFirstStart { get; set; }

    /// <summary>The first guide runs: the game opens with a battle instead of the city.</summary>
    [field: PerAccount] public static bool IsFirstGuide { get; set; }
    [field: PerAccount] public static bool IsFirstArena { get; set; }

    /// <summary>The city has yet to play its intro.</summary>
    [field: PerAccount] public static bool IsFirstEnterMain { get; set; }
    [field: PerAccount] public static bool GetItemPlace { get; set; }

    /// <summary>The stage, trial or floor that the player has chosen on the shown menu or on one below.</summary>
    public static MapInfo? battleLevel { get => chosenLevel.Value; set => chosenLevel.Value = value; }

    /// <summary>Levels that the player's deeds bring are celebrated.</summary>
    public static void RegisterPlayerUpgrade() => Client.Me.OnUpgrade += (old, _) => TeamUpDialog.Greet(old);
}
