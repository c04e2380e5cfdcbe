/*
 * Feeds game events to Client.Analytics and compares the reports that come out of
 * AnalyticsMgr.Reported, collected as JSON text.
 */
using System.Text.RegularExpressions;
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tests;

public class HeroReportTests : SignedInTest
{
    readonly List<string> reports = [];

    public HeroReportTests() => AnalyticsMgr.Reported += Note;

    /// <summary>
    /// Turns escaped characters back into plain ones, so that the expected texts can be written in
    /// Chinese.
    /// </summary>
    void Note(string what, JObject values) => reports.Add(Regex.Unescape($"{values}"));

    [Fact]
    public void Reports_name_the_hero_and_what_has_grown()
    {
        var hero = Client.Me.GetMyHeros()[0].Data;
        // A rank report ends with the new rank, 2; a level report names only the hero.
        Client.Analytics.Analytics(EventEnum.Hero_UpgradeRank, [hero.ID, 1, 2]);
        Client.Analytics.Analytics(EventEnum.Hero_UpgradeLevel, [hero.ID, 1, 2]);
        Assert.Equal(
        [
            $$$"""{"ID":"英雄-培养","Values":{"升星":"{{{hero.ID}}}-{{{hero.Data.Name}}}:2"}}""",
            $$$"""{"ID":"英雄-培养","Values":{"升级":"{{{hero.ID}}}-{{{hero.Data.Name}}}"}}""",
        ], reports);
    }

    [Fact]
    public void Reports_name_stages_and_the_heroes_of_a_team()
    {
        var team = new TeamInfo();
        var hero = Client.Me.GetMyHeros()[0];
        team.SetHero(hero, 0);
        // Stage 1003 is reported as chapter 01, stage 03, followed by the id.
        Client.Analytics.Analytics(EventEnum.Game_Campaign_Fail, [1003]);
        Client.Analytics.Analytics(EventEnum.Game_SetTeam, [FightPrepareClass.Maze, team]);
        Assert.Equal(
        [
            """{"ID":"战役_01-03(1003)","Reason":"打不过"}""",
            $$$"""{"ID":"英雄-上阵","Values":{"其他":"{{{hero.Data.ID}}}-{{{hero.Data.Data.Name}}}"}}""",
        ], reports);
    }

    public override void Dispose()
    {
        // The event is static, so without this step it would keep calling this finished test.
        AnalyticsMgr.Reported -= Note;
        base.Dispose();
    }
}
