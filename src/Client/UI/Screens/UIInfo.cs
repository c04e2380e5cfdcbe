using GameClient;

namespace GameUI;

/// <summary>Flags that tell where a new player is in the opening of the game.</summary>
public static class UIInfo
{
    /// <summary>The account has no hero yet.</summary>
    [field: PerAccount] public static bool IsFirstStart { get; set; }

    /// <summary>The first guide runs: the game opens with a battle instead of the city.</summary>
    [field: PerAccount] public static bool IsFirstGuide { get; set; }
    [field: PerAccount] public static bool IsFirstArena { get; set; }

    /// <summary>The city has yet to play its intro.</summary>
    [field: PerAccount] public static bool IsFirstEnterMain { get; set; }
    [field: PerAccount] public static bool GetItemPlace { get; set; }

    /// <summary>The stage, trial or floor for which the formation board opens next. The board clears it when it closes.</summary>
    [PerAccount] public static MapInfo? battleLevel;

    /// <summary>Each new level is reported to the platform and celebrated.</summary>
    public static void RegisterPlayerUpgrade() => Client.Me.OnUpgrade += (old, now) =>
    {
        Client.Login.LoginServer(2);
        TeamUpDialog.Greet(old);
    };
}
