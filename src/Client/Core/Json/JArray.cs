/*
 * Keeps an ordered list of JSON values in the item list that it inherits. No element is ever a
 * null reference: Add, Insert and the setters store a JNull instead, and AddRange and From end in
 * Create or Add, which do the same. Index access runs through Check, so a bad index throws this
 * library's own exception and not the one of the list. Parsing goes through JToken, which builds
 * the tree, and then checks that its root is an array.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace ZorvPlugin.Data.Json;

public sealed class JArray() : JCollection(JType.Array)
{
    /// <summary>Converts each element with <see cref="JToken.Create"/>.</summary>
    public JArray(IEnumerable sequence) : this() => AddRange(sequence);

    /// <summary>A server may leave out the last elements of what it sends. Reading them then gives a <see cref="JNone"/>.</summary>
    internal bool IsMessage { private get; set; }

    [AllowNull]
    public override JToken this[int index]
    {
        // In a message an index at or past the end gives a JNone that is named after the index:
        // with 3 elements, index 3 gives one named "3". A negative index still throws.
        get => IsMessage && index >= Count ? new JNone(index.ToString(CultureInfo.InvariantCulture)) : Items[Check(index, Count)];
        set => Items[Check(index, Count)] = value ?? new JNull();
    }

    /// <summary>Reads the name as an index.</summary>
    [AllowNull]
    public override JToken this[string name]
    {
        get => Index(name) is { } index ? this[index] : throw new JInvalidTypeException(this, "Get[string]");
        set => this[Index(name) ?? throw new JInvalidTypeException(this, "Set[string]")] = value;
    }

    /// <summary>
    /// Gives null for a name that is not a whole number, which the callers turn into a type error.
    /// "-1" does parse and is rejected later by Check.
    /// </summary>
    static int? Index(string name) =>
        int.TryParse(name, NumberStyles.Integer, CultureInfo.InvariantCulture, out var index) ? index : null;

    /// <summary>
    /// The end is exclusive. The casts let one comparison catch negative indices too, since -1
    /// becomes 4294967295.
    /// </summary>
    int Check(int index, int end) => (uint)index < (uint)end ? index : throw new JIndexOutOfRangeException(this, index);

    public JToken? First => Count > 0 ? Items[0] : null;
    public JToken? Last => Count > 0 ? Items[^1] : null;

    public void Add(JToken? item) => Items.Add(item ?? new JNull());

    public void AddRange(IEnumerable sequence)
    {
        foreach (var element in sequence)
            Items.Add(Create(element));
    }

    /// <summary>
    /// The bound is Count + 1 because an item may also be inserted behind the last one.
    /// </summary>
    public void Insert(int index, JToken? item) => Items.Insert(Check(index, Count + 1), item ?? new JNull());
    /// <summary>
    /// Compares with Equals, so it removes the first element of equal value. A null argument
    /// matches nothing, not even a JNull.
    /// </summary>
    public bool Remove(JToken? item) => Items.Remove(item!);
    public void RemoveAt(int index) => Items.RemoveAt(Check(index, Count));
    public void Clear() => Items.Clear();
    public int IndexOf(JToken? item) => Items.IndexOf(item!);
    public bool Contains(JToken? item) => IndexOf(item) >= 0;

    public T[] ToArray<T>(Func<JToken, T> f) => [.. Items.Select(f)];
    public List<T> ToList<T>(Func<JToken, T> f) => Items.ConvertAll(new Converter<JToken, T>(f));

    public static JArray From<T>(IEnumerable<T> sequence, Func<T, JToken?> f)
    {
        var made = new JArray();
        foreach (var element in sequence)
            made.Add(f(element));
        return made;
    }

    public override JArray AsArray() => this;

    public override void Write(JsonWriter writer)
    {
        writer.WriteArrayStart();
        foreach (var item in Items)
            item.Write(writer);
        writer.WriteArrayEnd();
    }

    /// <exception cref="JsonException">The text is not a JSON array.</exception>
    public static new JArray Parse(string? text) => JToken.Parse(text)?.AsArray() ?? throw new JsonException(JsonReader.Unfinished);

    /// <summary>Returns an empty array if the text is not a JSON array.</summary>
    public static JArray OptParse(string? text) => OptParse(text, null) ?? new JArray();

    /// <summary>
    /// An empty text parses to a JNone and an object to a JObject; the cast turns both into the
    /// default.
    /// </summary>
    [return: NotNullIfNotNull(nameof(def))]
    public static JArray? OptParse(string? text, JArray? def) => JToken.OptParse(text) as JArray ?? def;

    public static explicit operator JArray(string text) => Parse(text);
}
