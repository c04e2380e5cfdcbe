/*
 * Sends two hero events through the client's analytics and compares the resulting reports as JSON
 * text.
 */
using System.Text.RegularExpressions;
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tests;

public class HeroReportTests : SignedInTest
{
    readonly List<string> reports = [];

    public HeroReportTests() => AnalyticsMgr.Reported += Note;

    void Note(string what, JObject values) => reports.Add(Regex.Unescape($"{values}"));

    [Fact]
    public void Reports_name_the_hero_and_what_has_grown()
    {
        var hero = Client.Me.GetMyHeros()[0].Data;
        Client.Analytics.Analytics(EventEnum.Hero_UpgradeRank, [hero.ID, 1, 2]);
        Client.Analytics.Analytics(EventEnum.Hero_UpgradeLevel, [hero.ID, 1, 2]);
        // Both events pass 1 and 2, but only the report on the rank carries the 2.
        Assert.Equal(
        [
            $$$"""{"ID":"英雄-培养","Values":{"升星":"{{{hero.ID}}}-{{{hero.Data.Name}}}:2"}}""",
            $$$"""{"ID":"英雄-培养","Values":{"升级":"{{{hero.ID}}}-{{{hero.Data.Name}}}"}}""",
        ], reports);
    }

    public override void Dispose()
    {
        // The event is static and would go on calling this finished test.
        AnalyticsMgr.Reported -= Note;
        base.Dispose();
    }
}
