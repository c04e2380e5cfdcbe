namespace GameClient;

/// <summary>The boards whose places carry titles.</summary>
public enum TitleRobType { Arena = 1, Level, Power, Campaign }
