/*
 * Gives all JSON values one set of accessors, the conversions from and to plain .NET values, and
 * the way from text to a tree. The accessors here throw or return the default, and subclasses
 * override the ones that fit their kind. Most Get and Opt forms test the kind and then call the As
 * form, so a subclass often needs to override only As. Parse moves a JsonReader to the first token
 * and hands it to Build, which calls itself for nested values and leaves syntax errors to the
 * reader. Text output runs through Write, which each subclass supplies.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace ZorvPlugin.Data.Json;

/// <summary>
/// A JSON value. Looking up a member that does not exist gives a <see cref="JNone"/>, never null. Each accessor has three forms:
/// for the wrong kind As throws, Get returns null and Opt returns a default.
/// </summary>
public abstract class JToken(JType type)
{
    /// <summary>The key under which the value was last put into an object.</summary>
    public string? Name { get; internal set; }

    /// <summary>
    /// Fixed at construction, and the base of the kind tests below. JLong and JFloat share Number,
    /// so the type does not tell how a number is stored.
    /// </summary>
    public JType Type { get; } = type;

    public bool IsNone => Type == JType.None;
    public bool IsNull => Type == JType.Null;
    /// <summary>
    /// Depends on the order of JType, where None and Null come before the real kinds.
    /// </summary>
    public bool IsValid => Type > JType.Null;
    public bool IsValue => this is JValue;
    public bool IsBool => Type == JType.Bool;
    public bool IsNumber => Type == JType.Number;
    public bool IsString => Type == JType.String;
    public bool IsObject => Type == JType.Object;
    public bool IsArray => Type == JType.Array;
    public bool Is(JType type) => Type == type;

    /// <summary>
    /// The attribute lets callers assign null although reading never returns it; the collections
    /// store a JNull in its place.
    /// </summary>
    [AllowNull]
    public virtual JToken this[int index]
    {
        get => throw new JInvalidTypeException(this, "Get[int]");
        set => throw new JInvalidTypeException(this, "Set[int]");
    }

    [AllowNull]
    public virtual JToken this[string name]
    {
        get => throw new JInvalidTypeException(this, "Get[string]");
        set => throw new JInvalidTypeException(this, "Set[string]");
    }

    /// <summary>Follows a dotted path of names and indices: "Bag.Items.0".</summary>
    public virtual JToken Get(string path) => new JNone(path);

    /// <summary>
    /// Throws for single values instead of giving 0, so test for a collection first.
    /// </summary>
    public virtual int Count => throw new JInvalidTypeException(this, "Count");

    public virtual object AsValue() => throw new JInvalidTypeException(this, "AsValue");
    public virtual bool AsBool() => throw new JInvalidTypeException(this, "AsBool");
    public virtual int AsInt() => throw new JInvalidTypeException(this, "AsInt");
    public virtual long AsLong() => throw new JInvalidTypeException(this, "AsLong");
    public virtual float AsFloat() => throw new JInvalidTypeException(this, "AsFloat");
    public virtual double AsDouble() => throw new JInvalidTypeException(this, "AsDouble");
    public virtual string AsString() => throw new JInvalidTypeException(this, "AsString");
    public virtual JCollection AsCollection() => throw new JInvalidTypeException(this, "AsCollection");
    public virtual JArray AsArray() => throw new JInvalidTypeException(this, "AsArray");
    public virtual JObject AsObject() => throw new JInvalidTypeException(this, "AsObject");

    /// <summary>
    /// From here on, a missing member, a JSON null and a value of another kind all give null. To
    /// tell them apart, use Type.
    /// </summary>
    public virtual object? GetValue() => IsValue ? AsValue() : null;
    public virtual bool? GetBool() => IsBool ? AsBool() : null;
    /// <summary>
    /// Tests only for a number, not for its range or fraction: a JFloat of 2.9 gives 2. A JString
    /// of "12" gives null.
    /// </summary>
    public virtual int? GetInt() => IsNumber ? AsInt() : null;
    public virtual long? GetLong() => IsNumber ? AsLong() : null;
    public virtual float? GetFloat() => IsNumber ? AsFloat() : null;
    public virtual double? GetDouble() => IsNumber ? AsDouble() : null;
    public virtual string? GetString() => IsString ? AsString() : null;
    public virtual JCollection? GetCollection() => this as JCollection;
    public virtual JArray? GetArray() => this as JArray;
    public virtual JObject? GetObject() => this as JObject;

    [return: NotNullIfNotNull(nameof(def))]
    public virtual object? OptValue(object? def) => IsValue ? AsValue() : def;
    public virtual bool OptBool(bool def) => IsBool ? AsBool() : def;
    public virtual int OptInt(int def) => IsNumber ? AsInt() : def;
    public virtual long OptLong(long def) => IsNumber ? AsLong() : def;
    public virtual float OptFloat(float def) => IsNumber ? AsFloat() : def;
    public virtual double OptDouble(double def) => IsNumber ? AsDouble() : def;
    /// <summary>
    /// Gives the default for objects, arrays and nulls. JValue overrides it with its plain text, so
    /// a number 5 gives "5".
    /// </summary>
    [return: NotNullIfNotNull(nameof(def))]
    public virtual string? OptString(string? def) => def;
    [return: NotNullIfNotNull(nameof(def))]
    public virtual JCollection? OptCollection(JCollection? def) => this as JCollection ?? def;
    [return: NotNullIfNotNull(nameof(def))]
    public virtual JArray? OptArray(JArray? def) => this as JArray ?? def;
    [return: NotNullIfNotNull(nameof(def))]
    public virtual JObject? OptObject(JObject? def) => this as JObject ?? def;

    /// <summary>
    /// The forms without a parameter never return null. For the wrong kind they make a new empty
    /// collection that is not part of the tree, so what is added to it does not show up there.
    /// </summary>
    public string OptString() => OptString(null) ?? "";
    public JCollection OptCollection() => OptCollection(null) ?? new JArray();
    public JArray OptArray() => OptArray(null) ?? new JArray();
    public JObject OptObject() => OptObject(null) ?? new JObject();

    /// <summary>
    /// ToObject does not check that the enum defines the number, so an unknown one passes through
    /// as an unnamed value.
    /// </summary>
    public E AsEnum<E>() where E : struct, Enum => (E)Enum.ToObject(typeof(E), AsInt());
    /// <summary>
    /// The default travels through int and back, so a default beyond the range of int throws. A
    /// JString of "2" works here because it overrides OptInt, but the name of an enum member gives
    /// the default.
    /// </summary>
    public E OptEnum<E>(E def) where E : struct, Enum => (E)Enum.ToObject(typeof(E), OptInt(Convert.ToInt32(def)));

    public abstract void Write(JsonWriter writer);

    /// <summary>The JSON text of an object or array; of a single value the plain text, without quotes.</summary>
    public abstract override string ToString();

    /// <summary>Returns indented JSON.</summary>
    public string ToFormatString() => ToText(new JsonWriter { PrettyPrint = true });

    private protected string ToText(JsonWriter writer)
    {
        Write(writer);
        return writer.ToString();
    }

    /// <summary>Returns the first value of a text, or null if it has none.</summary>
    /// <exception cref="JsonException">The text is not JSON.</exception>
    public static JToken? Parse(string? text)
    {
        // Null counts as empty text. Text of only blanks or comments also makes Read return false,
        // and the result is null.
        var reader = new JsonReader(text ?? "");
        return reader.Read() ? Build(reader) : null;
    }

    /// <summary>Returns a <see cref="JNone"/> for an empty text and <paramref name="def"/> for invalid JSON.</summary>
    public static JToken? OptParse(string? text, JToken? def = null)
    {
        // Only a text without any characters ends here. One of blanks goes on to Parse, which
        // returns null and not the default.
        if (string.IsNullOrEmpty(text))
            return new JNone();
        try
        {
            return Parse(text);
        }
        catch (JsonException)
        {
            return def;
        }
    }

    /// <summary>
    /// Expects the reader on the first token of a value and leaves it on the last one, so each
    /// caller can go on with Read. For {"a":[1]} it starts at the object, calls itself at the array
    /// and again at the 1. The reader's limit on nesting also bounds this recursion.
    /// </summary>
    static JToken Build(JsonReader reader)
    {
        switch (reader.Token)
        {
            case JsonToken.ObjectStart:
                var members = new JObject();
                // Any token but a name ends the loop. The reader throws on wrong syntax, so that
                // token is the closing bracket.
                while (reader.Read() && reader.Token == JsonToken.PropertyName)
                {
                    // The name must be taken before the next Read, which overwrites Text if the
                    // value is a string.
                    var name = reader.Text;
                    reader.Read();
                    // The setter also gives the value its Name. A repeated name replaces the
                    // earlier value in its place: {"a":1,"a":2} gives one member, 2.
                    members[name] = Build(reader);
                }
                return members;
            case JsonToken.ArrayStart:
                var items = new JArray();
                while (reader.Read() && reader.Token != JsonToken.ArrayEnd)
                    items.Add(Build(reader));
                return items;
            case JsonToken.Int:
                // The reader reports Int only for numbers that fit, so the cast loses nothing.
                return new JInt((int)reader.Integer);
            case JsonToken.Long:
                return new JLong(reader.Integer);
            case JsonToken.Float:
                // The reader parsed this fraction as a float, so narrowing it again is exact.
                return new JFloat((float)reader.Fraction);
            case JsonToken.Double:
                return new JDouble(reader.Fraction);
            case JsonToken.String:
                return new JString(reader.Text);
            case JsonToken.Boolean:
                return new JBool(reader.Flag);
            // The token for null ends up here.
            default:
                return new JNull();
        }
    }

    /// <summary>Turns a plain value or a sequence of them into JSON; what is JSON already stays the same.</summary>
    public static JToken Create(object? value) => value switch
    {
        null => new JNull(),
        JToken token => token,
        string text => new JString(text),
        bool flag => new JBool(flag),
        int number => new JInt(number),
        float number => new JFloat(number),
        long number => new JLong(number),
        double number => new JDouble(number),
        IEnumerable sequence => FromSequence(sequence),
        _ => throw new JInvalidTypeException(value, typeof(JToken)),
    };

    /// <summary>
    /// Nested lists come back here through the JArray constructor, AddRange and Create. A
    /// dictionary arrives here too, but its pairs are no type that Create knows, so a filled one
    /// throws.
    /// </summary>
    static JArray FromSequence(IEnumerable sequence)
    {
        // Throws an exception that can be caught, where running out of stack would end the
        // process.
        System.Runtime.CompilerServices.RuntimeHelpers.EnsureSufficientExecutionStack(); // A list can contain itself.
        return new(sequence);
    }

    /// <summary>
    /// These let plain values be assigned or passed as JSON, as in data["x"] = 5. A null string or
    /// an empty nullable becomes a JNull, not a null reference.
    /// </summary>
    public static implicit operator JToken(bool value) => new JBool(value);
    public static implicit operator JToken(int value) => new JInt(value);
    public static implicit operator JToken(long value) => new JLong(value);
    public static implicit operator JToken(float value) => new JFloat(value);
    public static implicit operator JToken(double value) => new JDouble(value);
    public static implicit operator JToken(string? value) => value is null ? new JNull() : new JString(value);
    public static implicit operator JToken(bool? value) => value is { } known ? new JBool(known) : new JNull();
    public static implicit operator JToken(int? value) => value is { } known ? new JInt(known) : new JNull();
    public static implicit operator JToken(long? value) => value is { } known ? new JLong(known) : new JNull();
    public static implicit operator JToken(float? value) => value is { } known ? new JFloat(known) : new JNull();
    public static implicit operator JToken(double? value) => value is { } known ? new JDouble(known) : new JNull();

    /// <summary>
    /// Casts to plain types use the As form and throw for the wrong kind; casts to nullable types
    /// use the Get form and give null.
    /// </summary>
    public static explicit operator bool(JToken token) => token.AsBool();
    public static explicit operator int(JToken token) => token.AsInt();
    public static explicit operator long(JToken token) => token.AsLong();
    public static explicit operator float(JToken token) => token.AsFloat();
    public static explicit operator double(JToken token) => token.AsDouble();
    /// <summary>
    /// Throws for a JNull, even where the target variable may be null. GetString returns null
    /// there.
    /// </summary>
    public static explicit operator string(JToken token) => token.AsString();
    public static explicit operator bool?(JToken token) => token.GetBool();
    public static explicit operator int?(JToken token) => token.GetInt();
    public static explicit operator long?(JToken token) => token.GetLong();
    public static explicit operator float?(JToken token) => token.GetFloat();
    public static explicit operator double?(JToken token) => token.GetDouble();

    /// <summary>
    /// Compares through Equals, so single values compare by content. A JNull or JNone is an object
    /// and thus not equal to a null reference. The tests need "is null", since == would call this
    /// operator again.
    /// </summary>
    public static bool operator ==(JToken? a, JToken? b) => a is null ? b is null : a.Equals(b);
    public static bool operator !=(JToken? a, JToken? b) => !(a == b);

    /// <summary>
    /// Objects and arrays keep this comparison by identity, so two arrays with the same elements
    /// are not equal. A subclass that overrides it must override the hash code to match.
    /// </summary>
    public override bool Equals(object? other) => ReferenceEquals(this, other);
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}
