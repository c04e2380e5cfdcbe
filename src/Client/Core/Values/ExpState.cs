namespace GameClient;

/// <summary>A level and its experience at one moment, kept to show what has been won since.</summary>
public record struct ExpState(int Level, long Exp, long NowLevelExp, long NowLevelMaxExp)
{
    public void Reset() => this = new(1, 0, 0, 0);
}
