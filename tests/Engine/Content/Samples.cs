/*
 * Gives the template tests a field of each kind to fill: references, lists, arrays, enums,
 * structs, nested objects, records and events. SampleBoard is usually the root, with SampleItem
 * and SampleTimer below it. Its methods note their calls, so a test can tell which ones an event
 * reached and with what value.
 */
namespace Tests;

public enum SampleKind { Plain, Fancy }

public struct SamplePair
{
    public SampleKind First, Second;
}

public class SampleLayer
{
    public float Speed = 1;
    public SceneObject? Layer;
    public List<int> Steps = [];
}

public class SampleRecord : Engine.Record
{
    public string Title = "";
    public Vector3[] Points = [];
    public SampleLayer? Inner;
    /// <summary>
    /// Counts the calls of OnRead, so that a test can show it ran once.
    /// </summary>
    public int Read;

    protected internal override void OnRead() => Read++;
}

public class SampleBoard : Component
{
    /// <summary>
    /// Not nullable and without a starting value, unlike the board's other references, so a
    /// template that leaves it out is refused.
    /// </summary>
    public SampleTimer title;
    public SceneObject? box;
    public RectPlace? frame;
    public Place? anywhere;
    public List<SampleItem> items = [];
    public SampleItem[] row = [];
    public SampleTimer? timer;
    public SampleKind kind;
    public SamplePair pair;
    public List<SampleLayer> layers = [];
    public Curve? curve;
    public Gradient? gradient;
    public Color color;
    public int? number;
    public string[] words = [];
    public SampleRecord? record;
    public SampleItem? other;
    public float a, b;
    public int rayMask;

    /// <summary>
    /// Static and never set back, so a test must compare it with its earlier value.
    /// </summary>
    public static int Shown;
    public readonly List<string> Calls = [];

    public void Close() => Calls.Add("close");
    public void OnTab(int tab) => Calls.Add($"tab {tab}");
    public void OnValue(float value) => Calls.Add($"value {value}");
    public void Choose(SampleItem item) => Calls.Add($"item {item.Object.Name}");
    /// <summary>
    /// The default lets a template name the method without an argument.
    /// </summary>
    public static void Show(int times = 1) => Shown += times;
}

public class SampleItem : Component
{
    /// <summary>
    /// Templates may write this field as either label or caption.
    /// </summary>
    [TemplateName("caption")]
    public string Label = "";
    public SampleItem? next;
    public Event Pressed { get; } = new();
    public Event<float> Slid { get; } = new();
}

public class SampleTimer : Component
{
    public float Seconds;
    public SampleItem? item;
}
