/*
 * Holds the items that arrays and objects share and builds counting, enumeration, path lookup and
 * text output on them.
 */
using System.Collections;

namespace ZorvPlugin.Data.Json;

/// <summary>An object or an array: a sequence of values.</summary>
public abstract class JCollection(JType type) : JToken(type), IEnumerable<JToken>
{
    private protected readonly List<JToken> Items = [];

    public override int Count => Items.Count;
    public override JCollection AsCollection() => this;

    public override JToken Get(string path)
    {
        // "Items.0" looks up "Items" here and then "0" in the result. Once a step yields no
        // collection, the rest yields a JNone named after the last part.
        JToken found = this;
        foreach (var part in path.Split('.'))
            found = found is JCollection ? found[part] : new JNone(part);
        return found;
    }

    public override string ToString() => ToText(new JsonWriter());

    public List<JToken>.Enumerator GetEnumerator() => Items.GetEnumerator();
    IEnumerator<JToken> IEnumerable<JToken>.GetEnumerator() => Items.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => Items.GetEnumerator();
}
