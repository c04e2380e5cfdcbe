namespace GameClient;

/// <summary>Small things that models and screens share: how numbers and times are written, random picks, stored settings.</summary>
public static partial class CommonUtil
{
    const int oneDaySeconds = GameDay.Length, oneHourSeconds = 3600, oneMinuteSeconds = 60;

    /// <summary>Durations from this length on are written in days.</summary>
    const int clockEnd = 4 * oneDaySeconds;

    /// <summary>Writes a whole number with commas between the thousands.</summary>
    public static string Grouped(double value) => value.ToString("#,0");

    /// <summary>How prices and what one owns are written: in full up to "99,999", then as "12.3万".</summary>
    public static string AmountText(long amount) => amount is >= 100_000 and < 10_000_000
        ? (amount / 1000 / 10m).ToString("0.#") + "万"
        : GetAbbreviatedNumber(amount);

    /// <summary>"9,999" and "1万", for the small cells of items.</summary>
    public static string GetAbbreviatedNumber(int number) => Abbreviated(number, 10000);

    /// <summary>"99,999" and "10万".</summary>
    public static string GetAbbreviatedNumber(long number) => Abbreviated(number, 100000);

    static string Abbreviated(long number, int limit) => number < limit ? number.ToString("#,0") : $"{number / 10000}万";

    /// <summary>Writes 1 to 99 in Chinese numerals. Other numbers give an empty text.</summary>
    public static string GetChineseNum(int num)
    {
        if (num is < 1 or > 99)
            return "";
        const string digits = "一二三四五六七八九";
        var (tens, ones) = (num / 10, num % 10);
        return (tens > 1 ? digits[(tens - 1)..tens] : "") + (tens > 0 ? "十" : "") + (ones > 0 ? digits[(ones - 1)..ones] : "");
    }

    /// <summary>"01:15.500"</summary>
    public static string GetFormatTime(float time)
    {
        var t = (int)time;
        return $"{t / oneMinuteSeconds:00}:{t % oneMinuteSeconds:00}.{(int)((time - t) * 1000):000}";
    }

    /// <summary>"59:59" and "01:00:00"</summary>
    public static string GetSimpleFormatTime(float time) => time < oneHourSeconds ? GetSimpleFormatTimeNoHour(time) : GetFullFormatTime(time);

    /// <summary>"61:40"</summary>
    public static string GetSimpleFormatTimeNoHour(float time) => $"{(int)time / oneMinuteSeconds:00}:{(int)time % oneMinuteSeconds:00}";

    /// <summary>"00:59:59"</summary>
    public static string GetFullFormatTime(float time)
    {
        var t = (int)time;
        return $"{t / oneHourSeconds:00}:{t % oneHourSeconds / oneMinuteSeconds:00}:{t % oneMinuteSeconds:00}";
    }

    /// <summary>"0天1时2分5秒"</summary>
    public static string GetSimpleFormatTimeInChinese(long time)
    {
        var t = (int)time;
        return $"{t / oneDaySeconds}天{t % oneDaySeconds / oneHourSeconds}时{t % oneHourSeconds / oneMinuteSeconds}分{t % oneMinuteSeconds}秒";
    }

    /// <summary>"26:03:04" and, from four days on, "4天1小时"</summary>
    public static string GetDayOrTime(int time) => time >= clockEnd
        ? $"{time / oneDaySeconds}天{time % oneDaySeconds / oneHourSeconds}小时"
        : GetFullFormatTime(time);

    public static string GetDayOrTime(long time) => GetDayOrTime((int)time);

    /// <summary>Writes only the largest unit: "59秒钟", "1分钟", "3小时", "2天".</summary>
    public static string GetSingleTime(long time) => time switch
    {
        <= 0 => "1秒钟",
        < oneMinuteSeconds => $"{time}秒钟",
        < oneHourSeconds => $"{time / oneMinuteSeconds}分钟",
        < oneDaySeconds => $"{time / oneHourSeconds}小时",
        _ => $"{time / oneDaySeconds}天",
    };

    /// <summary>Rounds up to whole minutes: "19分钟", "1小时", "1小时19分钟".</summary>
    public static string GetHoursAndMinutes(long time) => ((time + oneMinuteSeconds - 1) / oneMinuteSeconds) switch
    {
        < 60 and var minutes => $"{minutes}分钟",
        var minutes when minutes % 60 == 0 => $"{minutes / 60}小时",
        var minutes => $"{minutes / 60}小时{minutes % 60}分钟",
    };

    /// <summary>Picks a random index by weight. Returns -1 for an empty array.</summary>
    public static int ChooseProbabilities(int[] probs)
    {
        var total = 0;
        foreach (var weight in probs)
            total += weight;
        var left = (int)(total * RandomStream.Rules.Value);
        for (var i = 0; i < probs.Length; i++)
        {
            if (left < probs[i])
                return i;
            left -= probs[i];
        }
        return probs.Length - 1;
    }

    /// <summary>Degrees from one direction to the other, counter-clockwise, from -180 to below 180.</summary>
    public static float AngleCorrection(Vector2 from, Vector2 to)
    {
        var angle = Maths.Angle(from, to);
        return from.X * to.Y - from.Y * to.X > 0 ? angle : -angle;
    }

    /// <summary>The corners of a regular polygon, clockwise from the top.</summary>
    public static Vector2[] PolygonVertices(float radius, int edge)
    {
        var corners = new Vector2[edge];
        for (var i = 0; i < edge; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau / edge * i);
            corners[i] = new(sin * radius, cos * radius);
        }
        return corners;
    }

    public static RenderTexture CreateTexture(int width, int height) => new(width, height);

    /// <summary>Parses "3-2". Other texts are logged and give 0 and 1.</summary>
    /// <exception cref="FormatException">One of the two parts is not a number.</exception>
    public static void SplitTaskId(string desTaskId, out int split0, out int split1)
    {
        if (desTaskId.Split('-') is [var main, var sub])
        {
            (split0, split1) = (int.Parse(main), int.Parse(sub));
            return;
        }
        Log.Error("TaskCompleteChecker 参数错误！！！");
        (split0, split1) = (0, 1);
    }

    /// <summary>"/Root/Child/Name"</summary>
    public static string GetNodePath(SceneObject obj)
    {
        var path = "/" + obj.Name;
        for (var above = obj.Place.Parent; above; above = above.Parent)
            path = $"/{above.Object.Name}{path}";
        return path;
    }

    /// <summary>Bit i is set where element i is true.</summary>
    public static int BoolArrayToInt(bool[] boolArray)
    {
        var bits = 0;
        for (var i = 0; i < boolArray.Length; i++)
            if (boolArray[i])
                bits |= 1 << i;
        return bits;
    }

    /// <summary>Reverses <see cref="BoolArrayToInt"/>. A value that is too large sets every element, and a negative one sets none.</summary>
    public static bool[] IntToBitArray(int Length, int value)
    {
        var bits = new bool[Length];
        var all = (long)value >> Length != 0;
        for (var i = 0; i < Length && value > 0; i++)
            bits[i] = all || ((long)value >> i & 1) != 0;
        return bits;
    }
}
