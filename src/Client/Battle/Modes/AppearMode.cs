namespace GameClient;

/// <summary>How an enemy enters the field.</summary>
public enum AppearMode { Wait = 1, ApproachToHero, AppearWithSmoke }
