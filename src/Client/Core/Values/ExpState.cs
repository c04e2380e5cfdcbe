namespace GameClient;

/// <summary>A level and its experience at one moment, kept to show what has been won since.</summary>
public readonly record struct ExpState(int Level, long Exp, long NowLevelExp, long NowLevelMaxExp);
