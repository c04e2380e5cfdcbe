namespace ZorvPlugin.Localization;

/// <summary>The current language, initially the system's. Resources in a folder of its name override the common ones.</summary>
public static class Localization
{
    public static readonly Dictionary<LanguageEnum, string> LanguagePath = new()
    {
        [LanguageEnum.Unkonwn] = "",
        [LanguageEnum.zh_CN] = "zh-CN/",
        [LanguageEnum.zh_TW] = "zh-TW/",
        [LanguageEnum.en_US] = "en-US/",
    };

    static LanguageEnum language;

    static Localization()
    {
        Log.Info("systemLanguage:" + App.Language);
        if (Find(App.Language) is var found and not LanguageEnum.Unkonwn)
            Language = found;
    }

    /// <summary>Raised at every assignment, even of the same language.</summary>
    public static event LanguageChange? OnLanguageChanged;

    public static LanguageEnum Language
    {
        get => language;
        set
        {
            var old = language;
            language = value;
            CurrentPath = LanguagePath[value];
            OnLanguageChanged?.Invoke(old, value);
        }
    }

    public static string CurrentPath { get; private set; } = "";

    public static string ConvertAssetPath(string path) => CurrentPath + path;

    /// <summary>Returns the language of a culture name such as "zh-Hant-TW".</summary>
    internal static LanguageEnum Find(string culture) => culture.Split('-') switch
    {
        ["zh", .. var rest] => rest.Any(part => part is "Hant" or "TW" or "HK" or "MO") ? LanguageEnum.zh_TW : LanguageEnum.zh_CN,
        ["en", ..] => LanguageEnum.en_US,
        _ => LanguageEnum.Unkonwn,
    };
}
