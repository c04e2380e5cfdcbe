using System.Buffers;
using System.Globalization;
using System.Text;

namespace ZorvPlugin.Data.Json;

/// <summary>Writes one JSON text, in ASCII characters only.</summary>
public sealed class JsonWriter
{
    struct Level
    {
        /// <summary>The bracket that closes it; none around the whole text.</summary>
        public char End;
        public int Elements, WidestName;
        public bool AwaitsValue;
    }

    static readonly SearchValues<char> plain = SearchValues.Create(
        [.. Enumerable.Range(' ', '~' - ' ' + 1).Select(code => (char)code).Where(c => c is not ('"' or '\\'))]);

    readonly StringBuilder text = new(256);
    readonly Stack<Level> outer = [];
    Level level;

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
            text.Append(' ', level.WidestName - name.Length + 1).Append(": ");
        }
        else
        {
            text.Append(':');
        }
        level.AwaitsValue = true;
    }

    public void Write(bool value)
    {
        BeginValue();
        text.Append(value ? "true" : "false");
    }

    public void Write(int value) => Write((long)value);

    public void Write(long value)
    {
        BeginValue();
        text.Append(CultureInfo.InvariantCulture, $"{value}");
    }

    /// <summary>What is no number becomes null, as JSON has no word for it.</summary>
    public void Write(float value) => WriteFraction(float.IsFinite(value) ? value.ToString("G7", CultureInfo.InvariantCulture) : null);
    public void Write(double value) => WriteFraction(double.IsFinite(value) ? value.ToString("G15", CultureInfo.InvariantCulture) : null);

    void WriteFraction(string? digits)
    {
        BeginValue();
        text.Append(digits ?? "null");
        if (digits?.AsSpan().IndexOfAny('.', 'E') < 0)
            text.Append(".0");
    }

    public void Write(string? value)
    {
        BeginValue();
        if (value == null)
            text.Append("null");
        else
            WriteText(value);
    }

    public override string ToString() => text.ToString();

    void Open(char start, char end)
    {
        Check(level.End != '}' || level.AwaitsValue, "Expected a property");
        Begin();
        text.Append(start);
        outer.Push(level);
        level = new Level { End = end };
    }

    void Close(char end, string complaint)
    {
        Check(level.End == end && !level.AwaitsValue, complaint);
        level = outer.Pop();
        BreakLine();
        text.Append(end);
    }

    void BeginValue()
    {
        Check(level.End == ']' || level.AwaitsValue, "Can't add a value here");
        Begin();
    }

    void Begin()
    {
        if (level.AwaitsValue)
        {
            level.AwaitsValue = false;
            return;
        }
        if (level.Elements++ > 0)
            text.Append(',');
        BreakLine();
    }

    void BreakLine()
    {
        if (PrettyPrint && text.Length > 0)
            text.Append('\n').Append('\t', outer.Count * IndentValue);
    }

    void Check(bool fits, string complaint)
    {
        if (!Validate)
            return;
        if (outer.Count == 0 && level.Elements > 0)
            throw new JsonException("A complete JSON symbol has already been written");
        if (!fits)
            throw new JsonException(complaint);
    }

    void WriteText(ReadOnlySpan<char> rest)
    {
        text.Append('"');
        while (true)
        {
            var run = rest.IndexOfAnyExcept(plain);
            if (run < 0)
                break;
            text.Append(rest[..run]);
            WriteEscaped(rest[run]);
            rest = rest[(run + 1)..];
        }
        text.Append(rest).Append('"');
    }

    void WriteEscaped(char c)
    {
        const string Digits = "0123456789ABCDEF";
        text.Append('\\');
        if (c switch { '"' or '\\' => c, '\b' => 'b', '\t' => 't', '\n' => 'n', '\f' => 'f', '\r' => 'r', _ => '\0' } is var letter and not '\0')
            text.Append(letter);
        else
            text.Append('u').Append(Digits[c >> 12]).Append(Digits[c >> 8 & 15]).Append(Digits[c >> 4 & 15]).Append(Digits[c & 15]);
    }
}
