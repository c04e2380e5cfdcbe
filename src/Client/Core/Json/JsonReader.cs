/*
 * Splits a JSON text into tokens in two layers. Next is the lexer: it skips blanks and comments
 * and returns one character that stands for the token, while texts and numbers land in the
 * properties. Read checks the grammar: place tells what may follow, and inObject and the stack
 * tell which bracket is open. Call Read until it returns false, and take the contents of a token
 * before the next call, which may overwrite them.
 */
using System.Globalization;
using System.Text;

namespace ZorvPlugin.Data.Json;

/// <summary>
/// Reads a JSON text piece by piece. Beyond the standard it takes comments and single quotes. The text must begin with an
/// object or an array; nothing after its end is read but one more token.
/// </summary>
public sealed class JsonReader(string text)
{
    internal const string Unfinished = "Input doesn't evaluate to proper JSON text";

    // Deeper nesting would overflow the stack of code that walks the values recursively.
    internal const int Deepest = 1000;

    // Each takes far more memory than its characters. A player's whole state has some ten thousand.
    const int MostTokens = 1 << 22;

    /// <summary>
    /// Start is before the first bracket, First right after an opening one, Next after a comma,
    /// Value after a name and its colon, After behind a finished value, and End once the outermost
    /// bracket is closed.
    /// </summary>
    enum Place { Start, First, Next, Value, After, End }

    // The lexer returns brackets, commas and colons as they are, and these characters for the other tokens.
    const char NoMore = '\0', String = 's', Number = '0', True = 't', False = 'f', Null = 'n';

    /// <summary>
    /// For each open bracket, the value that inObject had outside it. Its count is the current
    /// depth.
    /// </summary>
    readonly Stack<bool> outer = [];
    /// <summary>
    /// Created at the first text with an escape and then reused.
    /// </summary>
    StringBuilder? unescaped;
    Place place;
    bool inObject;
    /// <summary>
    /// The position is that of the next unread character.
    /// </summary>
    int at, tokens;
    /// <summary>
    /// The kind of the last number, set by ReadNumber and copied to Token by Read.
    /// </summary>
    JsonToken number;

    public JsonToken Token { get; private set; }

    /// <summary>What <see cref="Token"/> holds: a name, text, number or flag.</summary>
    public object? Value => Token switch
    {
        JsonToken.PropertyName or JsonToken.String => Text,
        JsonToken.Int => (int)Integer,
        JsonToken.Long => Integer,
        JsonToken.Float => (float)Fraction,
        JsonToken.Double => Fraction,
        JsonToken.Boolean => Flag,
        _ => null,
    };

    /// <summary>
    /// The contents are not cleared between tokens, so each holds a meaning only while Token is of
    /// its kind.
    /// </summary>
    internal string Text { get; private set; } = "";
    internal long Integer { get; private set; }
    internal double Fraction { get; private set; }
    internal bool Flag { get; private set; }

    /// <summary>Advances to the next token and returns false at the end.</summary>
    /// <exception cref="JsonException">The text is not JSON.</exception>
    public bool Read()
    {
        if (place == Place.End)
            return false;
        // Names and closing brackets count as well.
        if (++tokens > MostTokens)
            throw new JsonException("Input has too many values");
        var word = Next();
        // An empty text ends quietly. If the text ends later, the checks below throw.
        if (word == NoMore && place == Place.Start)
            return false;

        // A closing bracket may follow an opening one or a value, but not a comma. In [1,] the
        // bracket therefore reaches the switch and throws.
        if (place is Place.First or Place.After && word == (inObject ? '}' : ']'))
        {
            Close();
            return true;
        }
        if (place == Place.After)
        {
            Expect(word, ',');
            place = Place.Next;
            word = Next();
        }
        // A name and its colon are consumed as one token, so the next call finds the value.
        if (inObject && place != Place.Value)
        {
            Expect(word, String);
            Expect(Next(), ':');
            Token = JsonToken.PropertyName;
            place = Place.Value;
            return true;
        }
        if (place == Place.Start && word is not ('{' or '['))
            throw Unexpected(word);

        // Must come before the switch, because Open replaces it with First.
        place = Place.After;
        switch (word)
        {
            case '{':
            case '[':
                Open(word == '{');
                break;
            case String:
                Token = JsonToken.String;
                break;
            case Number:
                Token = number;
                break;
            case True:
            case False:
                Token = JsonToken.Boolean;
                Flag = word == True;
                break;
            case Null:
                Token = JsonToken.Null;
                break;
            default:
                throw Unexpected(word);
        }
        return true;
    }

    void Open(bool isObject)
    {
        // The check precedes the push, so 1000 levels pass and the next one throws.
        if (outer.Count == Deepest)
            throw new JsonException("Input is nested too deeply");
        outer.Push(inObject);
        inObject = isObject;
        place = Place.First;
        Token = isObject ? JsonToken.ObjectStart : JsonToken.ArrayStart;
    }

    void Close()
    {
        Token = inObject ? JsonToken.ObjectEnd : JsonToken.ArrayEnd;
        inObject = outer.Pop();
        place = Place.After;
        // While a bracket is still open, the closed one counts as a finished value inside it.
        if (outer.Count > 0)
            return;
        place = Place.End;
        // The token is dropped, but its characters are still checked: {} x throws, while {} 5 does
        // not.
        Next();
    }

    static void Expect(char word, char wanted)
    {
        if (word != wanted)
            throw Unexpected(word);
    }

    /// <summary>
    /// Brackets, commas and colons appear by their character code, so a misplaced ] is reported as
    /// 93. The end of the text has its own message.
    /// </summary>
    static JsonException Unexpected(char word) => word == NoMore ? new(Unfinished) : new($"Invalid token '{word switch
    {
        String => "String",
        Number => "Number",
        True => "True",
        False => "False",
        Null => "Null",
        _ => ((int)word).ToString(CultureInfo.InvariantCulture),
    }}' in input string");

    JsonException BadCharacter() => new(at < text.Length ? $"Invalid character '{text[at]}' in input string" : Unfinished);

    char Next()
    {
        while (at < text.Length)
        {
            var c = text[at];
            switch (c)
            {
                case ' ' or '\t' or '\n' or '\v' or '\f' or '\r':
                    at++;
                    break;
                case '/':
                    SkipComment();
                    break;
                case '{' or '}' or '[' or ']' or ',' or ':':
                    at++;
                    return c;
                case '"' or '\'':
                    at++;
                    ReadText(c);
                    return String;
                case '-' or (>= '0' and <= '9'):
                    ReadNumber();
                    return Number;
                case 't':
                    Skip("true");
                    return True;
                case 'f':
                    Skip("false");
                    return False;
                case 'n':
                    Skip("null");
                    return Null;
                default:
                    throw BadCharacter();
            }
        }
        return NoMore;
    }

    /// <summary>
    /// Looks only at the word's own letters. In true1 the 1 becomes a token of its own, which Read
    /// rejects for want of a comma.
    /// </summary>
    void Skip(string word)
    {
        foreach (var c in word)
        {
            if (!Take(c))
                throw BadCharacter();
        }
    }

    /// <summary>
    /// Moves on only if the character matches, so callers can try one alternative after another.
    /// </summary>
    bool Take(char c)
    {
        if (at >= text.Length || text[at] != c)
            return false;
        at++;
        return true;
    }

    void SkipComment()
    {
        at++;
        var end = Take('/') ? "\n" : Take('*') ? "*/" : throw BadCharacter();
        var length = text.AsSpan(at).IndexOf(end);
        // A comment without an end runs to the end of the text.
        at = length < 0 ? text.Length : at + length + end.Length;
    }

    /// <summary>
    /// Starts behind the opening quote. A text without escapes is cut out in one piece; the loop
    /// below handles the others.
    /// </summary>
    void ReadText(char quote)
    {
        var length = LengthUntil(quote);
        if (text[at + length] == quote)
        {
            Text = text.Substring(at, length);
            at += length + 1;
            return;
        }
        unescaped ??= new();
        unescaped.Clear();
        while (true)
        {
            unescaped.Append(text, at, length);
            // Steps over the quote or backslash that ended the run, and the next line checks which
            // it was. For a\tb the runs are "a" and "b", with the tab added between them.
            at += length + 1;
            if (text[at - 1] == quote)
                break;
            unescaped.Append(ReadEscape());
            length = LengthUntil(quote);
        }
        Text = unescaped.ToString();
    }

    /// <summary>
    /// Returns the distance from the current position to the closing quote or a backslash. The
    /// other kind of quote counts as plain text.
    /// </summary>
    int LengthUntil(char quote)
    {
        var length = text.AsSpan(at).IndexOfAny(quote, '\\');
        return length >= 0 ? length : throw new JsonException(Unfinished);
    }

    char ReadEscape()
    {
        if (Take('u'))
        {
            var code = 0;
            // The end is fixed before the loop moves the position, so exactly four digits are
            // read.
            for (var end = at + 4; at < end; at++)
            {
                if (at >= text.Length || !char.IsAsciiHexDigit(text[at]))
                    throw BadCharacter();
                // Setting the bit of the space turns A to F into lower case. For 0041 the code
                // goes 0, 0, 4 and 65, which is 'A'.
                code = code * 16 + (text[at] <= '9' ? text[at] - '0' : (text[at] | ' ') - 'a' + 10);
            }
            return (char)code;
        }
        var c = at >= text.Length ? throw BadCharacter() : text[at] switch
        {
            '"' or '\'' or '/' or '\\' => text[at],
            'b' => '\b',
            'f' => '\f',
            'n' => '\n',
            'r' => '\r',
            't' => '\t',
            _ => throw BadCharacter(),
        };
        at++;
        return c;
    }

    void ReadNumber()
    {
        var start = at;
        var isWhole = true;
        Take('-');
        // No digit may follow a leading zero: 012 ends after the 0, and Read then misses a comma.
        if (!Take('0'))
            SkipDigits();
        if (Take('.'))
        {
            isWhole = false;
            SkipDigits();
        }
        if (Take('e') || Take('E'))
        {
            isWhole = false;
            if (!Take('+'))
                Take('-');
            SkipDigits();
        }

        var digits = text.AsSpan(start, at - start);
        if (!isWhole)
        {
            // Float is tried first. A number too large for it, such as 1e40, becomes infinite and
            // is parsed again as a double below.
            Fraction = float.Parse(digits, CultureInfo.InvariantCulture);
            number = JsonToken.Float;
            if (!double.IsInfinity(Fraction))
                return;
        }
        else if (long.TryParse(digits, CultureInfo.InvariantCulture, out var integer))
        {
            Integer = integer;
            // 5 is an Int and 3000000000 a Long.
            number = integer == (int)integer ? JsonToken.Int : JsonToken.Long;
            return;
        }
        else if (!ulong.TryParse(digits, CultureInfo.InvariantCulture, out _))
        {
            // A whole number that fits neither long nor ulong, such as 99999999999999999999, reads
            // as 0.
            Integer = 0;
            number = JsonToken.Int;
            return;
        }
        // Reached by fractions too large for a float and by whole numbers that only ulong can
        // hold, such as 10000000000000000000.
        Fraction = double.Parse(digits, CultureInfo.InvariantCulture);
        number = JsonToken.Double;
    }

    /// <summary>
    /// Requires at least one digit, so "-", "1." and "1e" throw.
    /// </summary>
    void SkipDigits()
    {
        if (at >= text.Length || !char.IsAsciiDigit(text[at]))
            throw BadCharacter();
        while (at < text.Length && char.IsAsciiDigit(text[at]))
            at++;
    }
}
