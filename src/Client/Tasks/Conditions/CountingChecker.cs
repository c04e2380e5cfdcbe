namespace GameClient;

/// <summary>
/// A condition that counts events in its store. By default each event adds 1 under the condition's name:
/// <c>class WorshipChecker() : CountingChecker(EventEnum.Achieve_Worship);</c>
/// </summary>
public abstract class CountingChecker(params EventEnum[] events) : TaskChecker
{
    string? name;

    /// <summary>Open conditions with the same key and store all add to one count, so chain their tasks.</summary>
    protected virtual string StatKey => name ??= NameOf(GetType());

    public override IReadOnlyList<EventEnum> EventEnums => events;
    public override int TaskProgress => GetStat<int>(StatKey);

    /// <summary>What the event adds; 0 or less when it does not count.</summary>
    protected virtual int Amount(EventEnum eventType, object[] args) => 1;

    public override void OnEvent(EventEnum eventType, object[] args)
    {
        if (Amount(eventType, args) is > 0 and var amount)
            SetStat(StatKey, (long)TaskProgress + amount);
        Check();
    }
}
