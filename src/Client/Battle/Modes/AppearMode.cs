namespace GameClient;

/// <summary>How an enemy enters the field. One sees all of them leap in, also those who come in smoke.</summary>
public enum AppearMode { Wait = 1, ApproachToHero, AppearWithSmoke }
