/*
 * Checks how a system culture is mapped to a LanguageEnum and how texts are looked up for the
 * chosen language. The constructor writes a default Texts.json and a smaller one for en-US into a
 * temporary folder and points App.ContentFolder there. The main test sets the language, loads the
 * file and reads texts, in that order. Language, dictionary and folder are static state, so
 * Dispose puts them back.
 */
using ZorvPlugin.Localization;

namespace Tests;

public class LocalizationTests : GameTest
{
    readonly string folder = Directory.CreateTempSubdirectory("language").FullName;

    public LocalizationTests()
    {
        App.ContentFolder = folder;
        Directory.CreateDirectory(folder + "/en-US");
        File.WriteAllText(folder + "/Texts.json", """{ "sell": "出售", "count": "{0} 个" }""");
        File.WriteAllText(folder + "/en-US/Texts.json", """{ "sell": "Sell" }""");
    }

    [Theory]
    [InlineData("zh-CN", LanguageEnum.zh_CN)]
    [InlineData("zh-Hant-TW", LanguageEnum.zh_TW)]
    [InlineData("en-GB", LanguageEnum.en_US)]
    [InlineData("fr-FR", LanguageEnum.Unkonwn)]
    [InlineData("", LanguageEnum.Unkonwn)]
    public void Languages_of_systems(string culture, LanguageEnum language) => Assert.Equal(language, Localization.Find(culture));

    [Fact]
    public void The_languages_own_resources_go_first()
    {
        var changes = 0;
        void Count(LanguageEnum from, LanguageEnum to) => changes++;
        Localization.OnLanguageChanged += Count;
        Localization.Language = LanguageEnum.zh_CN;
        Localization.Language = LanguageEnum.zh_CN;
        LocalizedDict.Load("Texts.json");
        Assert.Equal("出售", "sell".ToLocalized());
        Assert.Equal("3 个", LocalizedDict.Localized("count", 3));
        Assert.Equal("{0} 个", LocalizedDict.Localized("count"));

        Localization.Language = LanguageEnum.en_US;
        // Both files hold "sell", so this load reports a duplicate key, and the en-US text is the
        // one that stays.
        LocalizedDict.Load("Texts.json");
        Assert.Contains("发现重复的key", TakeError());
        Assert.Equal("Sell", "sell".ToLocalized());
        Assert.Equal("buy", "buy".ToLocalized());
        Assert.Contains("没有找到相应的本地化字符串:buy", TakeError());

        Localization.OnLanguageChanged -= Count;
        // Three assignments make three calls: setting zh_CN a second time is told as well.
        Assert.Equal(3, changes);
    }

    public override void Dispose()
    {
        base.Dispose();
        LocalizedDict.UnLoad();
        Localization.Language = LanguageEnum.Unkonwn;
        App.ContentFolder = "";
        Directory.Delete(folder, recursive: true);
    }
}
