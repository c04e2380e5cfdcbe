namespace ZorvPlugin.Focus;

/// <summary>A control that knows better than its looks whether a press is of use now.</summary>
interface IWorth
{
    /// <summary>Null leaves the judgement to <see cref="FirstChoice"/>.</summary>
    FirstChoice.Worth? Worth { get; }
}
