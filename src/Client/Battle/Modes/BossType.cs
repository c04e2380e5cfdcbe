namespace GameClient;

/// <summary>Only an <see cref="Elite"/> makes a boss fight of its wave.</summary>
public enum BossType { Normal, Elite, Nightmare }
