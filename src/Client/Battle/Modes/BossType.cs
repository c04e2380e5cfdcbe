namespace GameClient;

/// <summary>Only an <see cref="Elite"/> turns its wave into a boss fight.</summary>
public enum BossType { Normal, Elite, Nightmare }
