using System.Collections.Concurrent;
using System.Diagnostics.Tracing;

namespace Tour;

/// <summary>Notes which methods this process calls. The runtime compiles a method at its first call and tells it.</summary>
sealed class CalledMethods : EventListener
{
    const EventKeywords CompiledMethods = (EventKeywords)0x10;

    /// <summary>The runtime tells late.</summary>
    static readonly TimeSpan delay = TimeSpan.FromSeconds(1);

    /// <summary>Events come before this class's constructor has run.</summary>
    static readonly ConcurrentDictionary<string, bool> called = [];

    protected override void OnEventSourceCreated(EventSource source)
    {
        if (source.Name == "Microsoft-Windows-DotNETRuntime")
            EnableEvents(source, EventLevel.Verbose, CompiledMethods);
    }

    protected override void OnEventWritten(EventWrittenEventArgs e)
    {
        if (e.EventName?.StartsWith("MethodLoadVerbose") == true)
            called.TryAdd($"{((string)Value("MethodNamespace")).Split('[')[0]}.{Value("MethodName")}", true);

        object Value(string name) => e.Payload![e.PayloadNames!.IndexOf(name)]!;
    }

    /// <summary>Writes the methods' full names, one in a line.</summary>
    public static void Save(string file)
    {
        Thread.Sleep(delay);
        File.WriteAllLines(file, called.Keys);
    }
}
