namespace Engine;

/// <summary>A question to a flag: has it a value, or has it not?</summary>
readonly record struct FlagTest(int Flag, int Value, bool Has)
{
    /// <summary>Holds only when the flag is on, whatever its value.</summary>
    public bool NeedsOn => Has != (Value == 0);

    public bool Holds(int[] flags) => flags[Flag] == Value == Has;
}
