/*
 * Checks how opening a biography chapter changes the hero's skill and battle power, and how a list
 * of opened chapters is fitted to the chapters that exist.
 */
using GameClient;

namespace Tests;

public sealed class BiographyTests : SignedInTest
{
    [Fact]
    public void A_chapter_takes_its_fragments_and_strengthens_its_skill()
    {
        var hero = Client.Me.GetMyHero(8001001)!;
        hero.NotifyEnabled = true;
        Client.Hero.GetSkillFunc!.Checker.SetAsCompleted();
        Client.CheckNotify();
        var chapter = hero.Historys[2]!;
        var skill = hero.GetSkill(chapter.Data.Skill!.ID)!;
        var (level, cooldown, power) = (skill.Level, skill.CDTime, hero.BattlePoint);
        Assert.True(hero.HistoryNotify);

        chapter.ActiveHistory(null);
        Serve();
        Assert.Equal((level + 2, power + 2 * 5 + 10 * 15), (skill.Level, hero.BattlePoint));
        // The chapter cuts the cooldown to 95 %, and the two levels gained add their damping to
        // that.
        Assert.Equal(cooldown * .95f + 2 * skill.Data.CDTimeDamping, skill.CDTime, 3);
        Assert.False(chapter.HasFragments);
        Assert.False(hero.HistoryNotify);
    }

    [Fact]
    public void Slots_past_the_last_chapter_stay_empty()
    {
        var hero = new HeroInfo("""{"ID":8008002,"Rank":3,"Rating":0,"Level":1,"Equip":[],"History":[true,true,true]}""");
        // Three marks come in, but this hero has two chapters, so the third becomes null like the
        // rest of the six slots.
        Assert.Equal("[true,true,null,null,null,null]", hero.ToJson()["History"].ToString());
        Assert.False(hero.IsFullHistory);
    }
}
