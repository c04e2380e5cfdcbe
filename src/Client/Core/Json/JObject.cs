using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace ZorvPlugin.Data.Json;

/// <summary>Values by name, in the order in which they were added.</summary>
public sealed class JObject() : JCollection(JType.Object)
{
    // Most objects are small, and a short list is searched faster than a map is built.
    const int LongestList = 8;

    readonly List<string> names = [];
    Dictionary<string, int>? places;

    public IReadOnlyList<string> Keys => names;

    [AllowNull]
    public override JToken this[string name]
    {
        get => Find(name) is >= 0 and var place ? Items[place] : new JNone(name);
        set
        {
            value ??= new JNull();
            value.Name = name;
            var place = Find(name);
            if (place >= 0)
            {
                Items[place] = value;
                return;
            }
            places?.Add(name, names.Count);
            names.Add(name);
            Items.Add(value);
        }
    }

    [AllowNull]
    public override JToken this[int index]
    {
        get => this[index.ToString(CultureInfo.InvariantCulture)];
        set => this[index.ToString(CultureInfo.InvariantCulture)] = value;
    }

    /// <summary>Adds a member, or replaces the one of that name.</summary>
    public void Add(string name, JToken? value) => this[name] = value;

    public bool Remove(string name)
    {
        var place = Find(name);
        if (place < 0)
            return false;
        names.RemoveAt(place);
        Items.RemoveAt(place);
        places = null;
        return true;
    }

    int Find(string name)
    {
        if (names.Count <= LongestList)
            return names.IndexOf(name);
        if (places == null)
        {
            places = new(names.Count * 2);
            for (var i = 0; i < names.Count; i++)
                places.Add(names[i], i);
        }
        return places.TryGetValue(name, out var place) ? place : -1;
    }

    public override JObject AsObject() => this;

    public override void Write(JsonWriter writer)
    {
        writer.WriteObjectStart();
        foreach (var member in Items)
        {
            writer.WritePropertyName(member.Name!);
            member.Write(writer);
        }
        writer.WriteObjectEnd();
    }

    /// <exception cref="JsonException">The text is not a JSON object.</exception>
    public static new JObject Parse(string? text) => JToken.Parse(text)?.AsObject() ?? throw new JsonException(JsonReader.Unfinished);

    /// <summary>Returns an empty object if the text is not a JSON object.</summary>
    public static JObject OptParse(string? text) => OptParse(text, null) ?? new JObject();

    [return: NotNullIfNotNull(nameof(def))]
    public static JObject? OptParse(string? text, JObject? def) => JToken.OptParse(text) as JObject ?? def;

    public static explicit operator JObject(string text) => Parse(text);
}
