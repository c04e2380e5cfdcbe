namespace ZorvPlugin.Localization;

/// <summary>Texts by key, from the dictionaries that were loaded.</summary>
public static class LocalizedDict
{
    public static readonly Dictionary<string, string> Dict = [];

    /// <summary>Adds a JSON object of texts; what is there already is replaced.</summary>
    /// <exception cref="JsonException">The file holds something else.</exception>
    public static void Load(string dictionaryPath)
    {
        if (LResources.Load<string>(dictionaryPath) is not { } text)
        {
            Log.Error("没有找到当前语言对应的资源" + dictionaryPath);
            return;
        }
        var texts = JObject.Parse(text);
        foreach (var key in texts.Keys)
        {
            if (Dict.ContainsKey(key))
                Log.Error($"发现重复的key{key},将替换该key对应的值");
            Dict[key] = texts[key].AsString();
        }
    }

    public static void UnLoad() => Dict.Clear();

    /// <summary>Returns the key itself when it is unknown.</summary>
    public static string Localized(string key, params object?[] args)
    {
        if (Dict.TryGetValue(key, out var text))
            return args.Length > 0 ? string.Format(text, args) : text;
        Log.Error("没有找到相应的本地化字符串:" + key);
        return key;
    }

    public static string ToLocalized(this string str) => Localized(str);
}
