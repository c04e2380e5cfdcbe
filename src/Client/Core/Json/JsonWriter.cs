/*
 * Builds JSON text in a growing character buffer, one call for each token, and ToString copies out
 * what has been written so far. A name, value or opening bracket is first checked against the
 * current level, then Begin adds the comma and line break it needs, and only then are its
 * characters appended. Opening pushes the current level on a stack and closing pops it, so each
 * container keeps its own element count, name width and pending value.
 */
using System.Buffers;
using System.Globalization;
using System.Numerics;

namespace ZorvPlugin.Data.Json;

/// <summary>Writes one JSON text, in ASCII characters only.</summary>
public sealed class JsonWriter
{
    struct Level
    {
        /// <summary>The bracket that closes this level; 0 at the top level.</summary>
        public char End;
        /// <summary>
        /// Elements counts the names begun in an object, or the values begun elsewhere; WidestName
        /// is the longest name so far in this object.
        /// </summary>
        public int Elements, WidestName;
        /// <summary>
        /// True from a property name until its value begins.
        /// </summary>
        public bool AwaitsValue;
    }

    static readonly SearchValues<char> plain = SearchValues.Create(
        [.. Enumerable.Range(' ', '~' - ' ' + 1).Select(code => (char)code).Where(c => c is not ('"' or '\\'))]);

    readonly Stack<Level> outer = [];
    Level level;
    char[] text = new char[256];
    int length;

    /// <summary>Gives each element a line of its own.</summary>
    public bool PrettyPrint { get; set; }

    /// <summary>Tabs for each level of nesting.</summary>
    public int IndentValue { get; set; } = 1;

    /// <summary>Refuses calls that would not make a JSON text.</summary>
    public bool Validate { get; set; } = true;

    public void WriteObjectStart() => Open('{', '}');
    public void WriteArrayStart() => Open('[', ']');
    public void WriteObjectEnd() => Close('}', "Can't close an object here");
    public void WriteArrayEnd() => Close(']', "Can't close an array here");

    public void WritePropertyName(string name)
    {
        Check(level.End == '}' && !level.AwaitsValue, "Can't add a property here");
        Begin();
        WriteText(name);
        if (PrettyPrint)
        {
            level.WidestName = Math.Max(level.WidestName, name.Length);
            // Pads to the widest name so far, so colons line up from there on; lines already
            // written stay as they are. After "abc", the name "a" gets 3 - 1 + 1 = 3 spaces.
            Append(' ', level.WidestName - name.Length + 1);
            Append(": ");
        }
        else
        {
            Append(':');
        }
        level.AwaitsValue = true;
    }

    public void Write(bool value)
    {
        BeginValue();
        Append(value ? "true" : "false");
    }

    public void Write(int value) => Write((long)value);

    public void Write(long value)
    {
        BeginValue();
        AppendNumber(value, "");
    }

    public void Write(float value) => WriteFraction(value, "G7");
    public void Write(double value) => WriteFraction(value, "G15");

    /// <summary>
    /// Keeps a whole number recognisable as a fraction: 1 becomes 1.0, while 1E+20 already has its
    /// exponent and stays.
    /// </summary>
    void WriteFraction<T>(T value, string format) where T : IFloatingPoint<T>
    {
        BeginValue();
        if (!T.IsFinite(value))
            Append("null"); // JSON can't express NaN and infinity.
        else if (!AppendNumber(value, format).ContainsAny('.', 'E'))
            Append(".0");
    }

    public void Write(string? value)
    {
        BeginValue();
        if (value == null)
            Append("null");
        else
            WriteText(value);
    }

    public override string ToString() => new(text, 0, length);

    void Open(char start, char end)
    {
        // Tested even when Validate is off, and before anything is appended or pushed.
        if (outer.Count == JsonReader.Deepest) // An array can contain itself.
            throw new JsonException("The value is nested too deeply");
        Check(level.End != '}' || level.AwaitsValue, "Expected a property");
        Begin();
        Append(start);
        outer.Push(level);
        level = new Level { End = end };
    }

    void Close(char end, string complaint)
    {
        Check(level.End == end && !level.AwaitsValue, complaint);
        // Popped before the line break, so that the bracket is indented like the line that opened
        // it.
        level = outer.Pop();
        BreakLine();
        Append(end);
    }

    void BeginValue()
    {
        // End is 0 at the top level, so the root must be an object or an array when Validate is
        // on.
        Check(level.End == ']' || level.AwaitsValue, "Can't add a value here");
        Begin();
    }

    void Begin()
    {
        // A value after its name stays on the same line, without a comma, and was already counted
        // with the name.
        if (level.AwaitsValue)
        {
            level.AwaitsValue = false;
            return;
        }
        if (level.Elements++ > 0)
            Append(',');
        BreakLine();
    }

    void BreakLine()
    {
        if (!PrettyPrint || length == 0)
            return;
        Append('\n');
        Append('\t', outer.Count * IndentValue);
    }

    void Check(bool fits, string complaint)
    {
        if (!Validate)
            return;
        // The top level keeps its count of 1 once the root is closed, which tells a finished text
        // from an empty one.
        if (outer.Count == 0 && level.Elements > 0)
            throw new JsonException("A complete JSON symbol has already been written");
        if (!fits)
            throw new JsonException(complaint);
    }

    void WriteText(ReadOnlySpan<char> rest)
    {
        Append('"');
        // Copies each plain run whole and escapes the one character that ends it; -1 means that
        // the rest is plain.
        for (int run; (run = rest.IndexOfAnyExcept(plain)) >= 0; rest = rest[(run + 1)..])
        {
            Append(rest[..run]);
            WriteEscaped(rest[run]);
        }
        Append(rest);
        Append('"');
    }

    void WriteEscaped(char c)
    {
        const string Digits = "0123456789ABCDEF";
        switch (c)
        {
            case '"': Append("\\\""); break;
            case '\\': Append(@"\\"); break;
            case '\b': Append(@"\b"); break;
            case '\t': Append(@"\t"); break;
            case '\n': Append(@"\n"); break;
            case '\f': Append(@"\f"); break;
            case '\r': Append(@"\r"); break;
            default: Append(['\\', 'u', Digits[c >> 12], Digits[c >> 8 & 15], Digits[c >> 4 & 15], Digits[c & 15]]); break;
        }
    }

    void Append(char c) => Room(1)[0] = c;
    void Append(char c, int times) => Room(times).Fill(c);
    void Append(ReadOnlySpan<char> run) => run.CopyTo(Room(run.Length));

    ReadOnlySpan<char> AppendNumber<T>(T value, string format) where T : ISpanFormattable
    {
        const int Longest = 32;
        var start = length;
        value.TryFormat(Room(Longest), out var written, format, CultureInfo.InvariantCulture);
        // Gives back the unused part of the reserved 32 characters; the longest long takes 20.
        length = start + written;
        return text.AsSpan(start, written);
    }

    /// <summary>
    /// Returns a view of the buffer that must be filled before the next call, which may move the
    /// text to a new array.
    /// </summary>
    Span<char> Room(int size)
    {
        // At least doubles, or grows to the exact need: with 250 of 256 used, 300 more make 550,
        // not 512.
        if (text.Length - length < size)
            Array.Resize(ref text, Math.Max(text.Length * 2, length + size));
        length += size;
        return text.AsSpan(length - size, size);
    }
}
