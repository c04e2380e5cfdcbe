namespace Engine;

/// <summary>Tests whether a flag has, or does not have, a value.</summary>
readonly record struct FlagTest(int Flag, int Value, bool Has)
{
    /// <summary>Whether the test can pass only while the flag is on.</summary>
    public bool NeedsOn => Has != (Value == 0);

    public bool Holds(int[] flags) => flags[Flag] == Value == Has;
}
