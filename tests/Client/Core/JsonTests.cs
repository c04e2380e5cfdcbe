/*
 * Checks the JSON library from text to tokens and back. Parsing turns text into tokens of a kind
 * chosen by the value, and these are read through strict As accessors, which throw, Get accessors,
 * which give null, and Opt accessors, which give a default. Further tests cover paths, objects,
 * arrays, equality and the output of the writer. Many compare whole messages, so a change of
 * wording in the library breaks them.
 */
using ZorvPlugin.Data.Json;

namespace Tests;

public class JsonTests
{
    /// <summary>
    /// A whole number takes the smallest kind that holds it: 2147483648 is one past the largest int
    /// and becomes a JLong. A fraction or exponent gives a JFloat, unless it is too large for one,
    /// like 1e40, which becomes a JDouble.
    /// </summary>
    [Theory]
    [InlineData("1", JType.Number, typeof(JInt), 1)]
    [InlineData("-2147483648", JType.Number, typeof(JInt), int.MinValue)]
    [InlineData("2147483648", JType.Number, typeof(JLong), 2147483648L)]
    [InlineData("-9223372036854775808", JType.Number, typeof(JLong), long.MinValue)]
    [InlineData("18446744073709551615", JType.Number, typeof(JDouble), 18446744073709551615d)]
    [InlineData("18446744073709551616", JType.Number, typeof(JInt), 0)]
    [InlineData("2.5", JType.Number, typeof(JFloat), 2.5f)]
    [InlineData("0.1", JType.Number, typeof(JFloat), .1f)]
    [InlineData("-1E2", JType.Number, typeof(JFloat), -100f)]
    [InlineData("1e40", JType.Number, typeof(JDouble), 1e40)]
    [InlineData("true", JType.Bool, typeof(JBool), true)]
    [InlineData("'a\"b'", JType.String, typeof(JString), "a\"b")]
    [InlineData("\"it's\"", JType.String, typeof(JString), "it's")]
    [InlineData("""  "\"\'\/\\\b\f\n\r\t\u6653\uD83d\uDE00"  """, JType.String, typeof(JString), "\"'/\\\b\f\n\r\t晓😀")]
    [InlineData("\"two\nlines\"", JType.String, typeof(JString), "two\nlines")]
    public void Text_becomes_a_value_of_its_kind(string text, JType type, Type kind, object value)
    {
        // A plain value alone is refused as a document, so the text is wrapped in an array.
        var token = JArray.Parse($"[{text}]")[0];
        Assert.IsType(kind, token);
        Assert.Equal(type, token.Type);
        Assert.Equal(value, token.AsValue());
    }

    /// <summary>
    /// "Invalid character" means the text forms no symbol at all, "Invalid token" that a sound
    /// symbol stands in the wrong place. Punctuation is named by its character code: 93 is the "]"
    /// in "[1,]". Text that merely ends too early gets the Unfinished message.
    /// </summary>
    [Theory]
    [InlineData("5", "Invalid token 'Number' in input string")]
    [InlineData("null", "Invalid token 'Null' in input string")]
    [InlineData("{a:1}", "Invalid character 'a' in input string")]
    [InlineData("{1:1}", "Invalid token 'Number' in input string")]
    [InlineData("[True]", "Invalid character 'T' in input string")]
    [InlineData("[1,]", "Invalid token '93' in input string")]
    [InlineData("[,1]", "Invalid token '44' in input string")]
    [InlineData("[1 2]", "Invalid token 'Number' in input string")]
    [InlineData("[1}", "Invalid token '125' in input string")]
    [InlineData("{'a' 1}", "Invalid token 'Number' in input string")]
    [InlineData("{'a':1,}", "Invalid token '125' in input string")]
    [InlineData("{'a':}", "Invalid token '125' in input string")]
    [InlineData("[.5]", "Invalid character '.' in input string")]
    [InlineData("[1.]", "Invalid character ']' in input string")]
    [InlineData("[-]", "Invalid character ']' in input string")]
    [InlineData("['\\x']", "Invalid character 'x' in input string")]
    [InlineData("['\\u12G4']", "Invalid character 'G' in input string")]
    [InlineData("[/1]", "Invalid character '1' in input string")]
    [InlineData("{} x", "Invalid character 'x' in input string")]
    [InlineData("[\0]", "Invalid character '\0' in input string")]
    [InlineData("[1, 2", JsonReader.Unfinished)]
    [InlineData("['a", JsonReader.Unfinished)]
    [InlineData("['a\\", JsonReader.Unfinished)]
    [InlineData("['\\u12", JsonReader.Unfinished)]
    [InlineData("[tru", JsonReader.Unfinished)]
    [InlineData("{'a'", JsonReader.Unfinished)]
    [InlineData("{'a':[/*]}", JsonReader.Unfinished)]
    public void Wrong_text_is_refused(string text, string message)
    {
        Assert.Equal(message, Assert.Throws<JsonException>(() => JToken.Parse(text)).Message);
        // The lenient forms differ: JToken gives null for wrong text, JObject an empty object.
        Assert.Null(JToken.OptParse(text));
        Assert.Equal(0, JObject.OptParse(text).Count);
    }

    [Fact]
    public void Reading_stops_after_the_first_value_and_the_token_behind_it()
    {
        // The reader takes one token beyond the closing brace. Here that is the lone "}", so the
        // broken text behind it is never looked at; in "{} x" above, that next token is itself
        // unreadable and the parse fails.
        var read = JObject.Parse("{'a':1,/* second */\"b\":{} // last\n} {not even JSON");
        Assert.Equal(["a", "b"], read.Keys);
        Assert.Equal("""{"a":1,"b":{}}""", read.ToString());
    }

    [Fact]
    public void Text_without_a_value_gives_none()
    {
        Assert.Null(JToken.Parse(" // nothing\n /* here */\v"));
        // Empty text is not wrong text: OptParse gives a None token here, not null.
        Assert.True(JToken.OptParse("")!.IsNone);
        Assert.Throws<JsonException>(() => JObject.Parse(""));
        Assert.Equal("AsArray", Operation(() => JArray.Parse("{}")));
        Assert.Equal(0, JArray.OptParse("{}").Count);
        // Text of another kind gives the default that was passed in, here null.
        Assert.Null(JObject.OptParse("[]", null));
    }

    [Fact]
    public void Deep_nesting_is_refused_before_it_uses_up_the_stack()
    {
        // Each level writes two brackets, so half the length is the depth. A depth of 1000 must
        // still pass.
        Assert.Equal(1000, JToken.Parse(new string('[', 1000) + new string(']', 1000))!.ToString().Length / 2);
        // A real stack overflow cannot be caught and would end the whole test run.
        Assert.Throws<JsonException>(() => JToken.Parse(new string('[', 1_000_000)));
    }

    /// <summary>
    /// Shows where conversions lose or refuse. The long 4294967297 keeps its low 32 bits as an int,
    /// which is 1, and rounds to 4294967296 as a float. Fractions are cut toward zero, so -2.9
    /// gives -2. Strings must fit the kind asked for: "-2.5e1" is -25 as a float but falls back to
    /// 7 as an int, and so does "1,234" for each kind of number.
    /// </summary>
    public static readonly TheoryData<JToken, string, bool, int, long, float, double, string> Readings = new()
    {
        // value, what As accessors refuse, then each Opt accessor with true, 7, 7, 7, 7, "def"
        { true, "Int Long Float Double String", true, 7, 7, 7, 7, "True" },
        { 12, "Bool String", true, 12, 12, 12, 12, "12" },
        { (1L << 32) + 1, "Bool String", true, 1, 4294967297, 4294967296, 4294967297, "4294967297" },
        { 2.9f, "Bool String", true, 2, 2, 2.9f, 2.9f, "2.9" },
        { -2.9, "Bool String", true, -2, -2, -2.9f, -2.9, "-2.9" },
        { "12", "Bool Int Long Float Double", true, 12, 12, 12, 12, "12" },
        { " false ", "Bool Int Long Float Double", false, 7, 7, 7, 7, " false " },
        { "-2.5e1", "Bool Int Long Float Double", true, 7, 7, -25, -25, "-2.5e1" },
        { "1e999", "Bool Int Long Float Double", true, 7, 7, 7, 7, "1e999" },
        { "1,234", "Bool Int Long Float Double", true, 7, 7, 7, 7, "1,234" },
        { new JNull(), "Bool Int Long Float Double String", true, 7, 7, 7, 7, "def" },
        { new JNone("x"), "Bool Int Long Float Double String", true, 7, 7, 7, 7, "def" },
        { new JArray(), "Bool Int Long Float Double String", true, 7, 7, 7, 7, "def" },
    };

    [Theory]
    [MemberData(nameof(Readings))]
    public void Accessors_read_what_fits(JToken token, string refused, bool flag, int number, long large, float real, double precise, string text)
    {
        Assert.Equal(flag, token.OptBool(true));
        Assert.Equal(number, token.OptInt(7));
        Assert.Equal(large, token.OptLong(7));
        Assert.Equal(real, token.OptFloat(7));
        Assert.Equal(precise, token.OptDouble(7));
        Assert.Equal(text, token.OptString("def"));

        // Pairs each As accessor with its Get accessor, under the name used in the refused column.
        foreach (var (name, strict, lenient) in new (string, Func<object>, Func<object?>)[]
        {
            ("Bool", () => token.AsBool(), () => token.GetBool()),
            ("Int", () => token.AsInt(), () => token.GetInt()),
            ("Long", () => token.AsLong(), () => token.GetLong()),
            ("Float", () => token.AsFloat(), () => token.GetFloat()),
            ("Double", () => token.AsDouble(), () => token.GetDouble()),
            ("String", token.AsString, token.GetString),
        })
        {
            if (refused.Split(' ').Contains(name))
            {
                // Where As throws, Get has to give null; in the other branch both must give the
                // same value.
                Assert.Equal("As" + name, Operation(strict));
                Assert.Null(lenient());
            }
            else
            {
                Assert.Equal(strict(), lenient());
            }
        }
    }

    /// <summary>The operation that a value refuses, as the message names it.</summary>
    static string Operation(Func<object?> refused) =>
        Assert.Throws<JInvalidTypeException>(refused).Message.Split(' ')[3][..^2];

    [Fact]
    public void Missing_members_know_what_was_asked_for()
    {
        // A member that is absent comes back as a None token carrying the name asked for, not as
        // null, so lookups can be chained.
        var missing = new JObject()["m"];
        Assert.False(missing == null);
        Assert.True(missing.IsNone && !missing.IsValid);
        // Operation takes the fourth word of such a message and cuts the brackets, which leaves
        // "AsInt".
        Assert.Equal("Try to do AsInt() on None token! (name=\"m\")", Assert.Throws<JInvalidTypeException>(() => missing.AsInt()).Message);
        Assert.Equal(("", 0, 0), (missing.OptString(), missing.OptArray().Count, missing.OptObject().Count));
    }

    /// <summary>
    /// A path that leads nowhere gives a None token named after its last part: "a.x.y" gives "y".
    /// An element of an array has no name.
    /// </summary>
    [Theory]
    [InlineData("a.b.0", "5", null)]
    [InlineData("a.x.y", "null", "y")]
    [InlineData("a..b", "null", "b")]
    [InlineData("a.b.0.z", "null", "z")]
    public void Paths_lead_through_objects_and_arrays(string path, string text, string? name)
    {
        var found = JObject.Parse("{'a':{'b':[5]}}").Get(path);
        Assert.Equal(text, found.ToString());
        Assert.Equal(name, found.Name);
    }

    [Fact]
    public void Paths_through_arrays_need_an_index_that_exists()
    {
        JArray array = [5];
        Assert.Equal("Get[string]", Operation(() => array.Get("x")));
        // Unlike a missing member of an object, a missing index throws.
        Assert.Throws<JIndexOutOfRangeException>(() => array.Get("1"));
        Assert.Equal("a.b", new JInt(5).Get("a.b").Name);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(50)]
    public void Objects_keep_the_order_of_their_members(int count)
    {
        var made = new JObject();
        for (var i = 0; i < count; i++)
            made[i] = i;
        // Replaces the value in its old place, so the order of the keys stays; the number 1 and
        // the text "1" are the same key.
        made["1"] = "again";
        Assert.Equal(Enumerable.Range(0, count).Select(i => i.ToString()), made.Keys);
        Assert.Equal("again", made[1].AsString());

        Assert.True(made.Remove("0"));
        Assert.False(made.Remove("0"));
        Assert.True(made["0"].IsNone);
        // Removing a member must not upset the lookup of those after it.
        Assert.Equal(2, made["2"].AsInt());
        // A null is stored as a JNull, which counts as a member, unlike the None token of the line
        // before it was added.
        made.Add("0", null);
        Assert.True(made["0"].IsNull);
        Assert.Equal(count, made.Count);
        Assert.Equal(made.Keys, made.Select(member => member.Name));
    }

    [Fact]
    public void A_value_stored_twice_is_written_under_its_last_name()
    {
        // The name is kept in the token itself, so storing it as "b" also renames the entry under
        // "a".
        JToken value = 1;
        Assert.Equal("""{"b":1,"b":1}""", new JObject { ["a"] = value, ["b"] = value }.ToString());
    }

    [Fact]
    public void Arrays_change_like_lists_and_check_their_ends()
    {
        var array = new JArray(new object?[] { 1, "b", null, 2.5, new[] { true } }) { 4L };
        Assert.Equal("""[1,"b",null,2.5,[true],4]""", array.ToString());
        // Index 6 equals the count and is allowed, which appends.
        array.Insert(6, null);
        Assert.True(array.Remove("b"));
        // Without "b" the array is 1, null, 2.5, [true], 4, null, and the first null stands at 1.
        Assert.Equal(1, array.IndexOf(new JNull()));
        Assert.False(array.Contains(4)); // a long, not an int
        array.RemoveAt(0);
        array["0"] = 9;
        Assert.Equal(["9", "2.5", "[true]", "4", "null"], array.ToArray(item => item.ToString()));

        // Adding the array to an object gives it the name that the next message quotes.
        new JObject().Add("list", array);
        Assert.Equal("Index 5 out of array range! (count=5,name=\"list\")", Assert.Throws<JIndexOutOfRangeException>(() => array[5]).Message);
        Assert.Throws<JIndexOutOfRangeException>(() => array[-1] = 1);
        Assert.Throws<JIndexOutOfRangeException>(() => array.Insert(6, 1));
        Assert.Throws<JIndexOutOfRangeException>(() => array.RemoveAt(5));
        array.Clear();
        Assert.True(array.First is null && array.Last is null);
    }

    [Fact]
    public void Values_are_equal_when_kind_and_value_are()
    {
        // The names of None tokens play no part in equality.
        Assert.True((JToken)1 == 1 && (JToken)"a" == "a" && new JNone("x") == new JNone("y"));
        // An int differs from a long of the same value, NaN differs from itself as usual, and two
        // arrays are equal only if they are the same object.
        Assert.False((JToken)1 == 1L || (JToken)double.NaN == double.NaN || new JArray() == new JArray() || (JToken)"1" == 1);
        Assert.Equal(((JToken)"a").GetHashCode(), ((JToken)"a").GetHashCode());
        Assert.True((JToken)(int?)null == new JNull());
    }

    [Fact]
    public void Only_plain_values_and_sequences_become_json()
    {
        Assert.Equal("Can not cast from Version to JToken!", Assert.Throws<JInvalidTypeException>(() => JToken.Create(new Version())).Message);
        Assert.Equal("[[1],[2]]", JArray.From([1, 2], number => new JArray { number }).ToString());
    }

    [Fact]
    public void Enumerations_travel_as_numbers()
    {
        Assert.Equal(JType.Array, ((JToken)6).AsEnum<JType>());
        // The number is not checked against the members of the enumeration, and numeric text is
        // read as well.
        Assert.Equal((JType)99, ((JToken)"99").OptEnum(JType.Bool));
        Assert.Equal(JType.Bool, new JNone().OptEnum(JType.Bool));
    }

    [Theory]
    [InlineData("晓/\"\\\b\t\n\f\r\u0001\u007f~", """\u6653/\"\\\b\t\n\f\r\u0001\u007F~""")]
    [InlineData("😀", @"\uD83D\uDE00")]
    public void Texts_are_written_in_ascii(string text, string written)
    {
        Assert.Equal($"[\"{written}\"]", new JArray { text }.ToString());
        Assert.Equal(text, JArray.Parse($"[\"{written}\"]")[0].AsString());
    }

    [Fact]
    public void Fractions_are_written_with_a_point()
    {
        // A float is written with 7 significant digits and a double with 15, so 12345678f loses
        // its last digit. Whole values get ".0", which lets them be read as fractions again, and
        // NaN and infinity become null because JSON has no form for them.
        JArray numbers = [3d, .1f, 1e20, 1e-7f, 1f / 3, 1d / 3, 12345678f, -0d, double.NaN, float.PositiveInfinity];
        Assert.Equal("[3.0,0.1,1E+20,1E-07,0.3333333,0.333333333333333,1.234568E+07,-0.0,null,null]", numbers.ToString());
    }

    [Fact]
    public void People_get_lines_with_aligned_names()
    {
        var made = JObject.Parse("{'a':1,'bb':[1,2],'c':{}}");
        // Names are padded to the longest one met so far in their object: "a" is written before
        // "bb" is known and gets no padding, while "c" gets one more space.
        Assert.Equal("{\n\t\"a\" : 1,\n\t\"bb\" : [\n\t\t1,\n\t\t2\n\t],\n\t\"c\"  : {\n\t}\n}", made.ToFormatString());
        Assert.Equal("Can't add a value here", Assert.Throws<JsonException>(new JNull().ToFormatString).Message);
    }

    /// <summary>
    /// In each case the last call is the one refused. The steps before it set the state: an open
    /// object wants a name first, a name wants a value, and a closed outermost array completes the
    /// document.
    /// </summary>
    public static readonly TheoryData<Action<JsonWriter>, string> Mistakes = new()
    {
        { w => w.Write(1), "Can't add a value here" },
        { w => w.WritePropertyName("a"), "Can't add a property here" },
        { w => w.WriteArrayEnd(), "Can't close an array here" },
        { w => { w.WriteObjectStart(); w.Write(1); }, "Can't add a value here" },
        { w => { w.WriteObjectStart(); w.WriteArrayStart(); }, "Expected a property" },
        { w => { w.WriteObjectStart(); w.WritePropertyName("a"); w.WritePropertyName("b"); }, "Can't add a property here" },
        { w => { w.WriteObjectStart(); w.WritePropertyName("a"); w.WriteObjectEnd(); }, "Can't close an object here" },
        { w => { w.WriteArrayStart(); w.WriteObjectEnd(); }, "Can't close an object here" },
        { w => { w.WriteArrayStart(); w.WriteArrayEnd(); w.WriteArrayStart(); }, "A complete JSON symbol has already been written" },
    };

    [Theory]
    [MemberData(nameof(Mistakes))]
    public void The_writer_refuses_what_makes_no_json(Action<JsonWriter> write, string message) =>
        Assert.Equal(message, Assert.Throws<JsonException>(() => write(new JsonWriter())).Message);
}
