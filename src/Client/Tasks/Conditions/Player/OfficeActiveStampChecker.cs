/*
 * Adds 1 when the event's first argument equals the stamp id set by SetTaskParam, and 0 for other
 * stamps.
 */
namespace GameClient;

/// <summary>Counts the activations of the stamp in the parameter.</summary>
public sealed class OfficeActiveStampChecker() : CountingChecker(EventEnum.Office_ActiveStamp)
{
    int id;

    protected override string RequiredFunc => "Official";
    /// <summary>
    /// The id is part of the key, so each stamp has its own counter.
    /// </summary>
    protected override string StatKey => $"OfficeActiveStamp_{id}";

    public override void SetTaskParam(string? paramStr) => id = Numbers(paramStr, 1)[0];

    protected override int Amount(EventEnum eventType, object[] args) => args is [int stamp, ..] && stamp == id ? 1 : 0;
}
