/*
 * Puts a hero, the mantras and the bags at their limits, then visits each page to see that it
 * reports the limit. Rise runs on the server's player but takes its limits from the client's
 * tables, so the walk follows when those tables grow. Grow starts from the hero's page, which Walk
 * has opened, and moves on through its tabs.
 */
using System.Text.Json.Nodes;
using GameClient;
using GameUI;

namespace Tour;

/// <summary>A hero who can rise no further, and a bag that can't grow: their pages say so and name no price.</summary>
sealed class Summit : IFeature
{
    const int LeadID = 8001001, PlayerExp = 20100;

    public void Walk(Guide guide)
    {
        // The amount is the experience listed for the highest level in the table.
        guide.Give((PlayerExp, Client.Player.Levels[Client.Player.MaxLevel].Exp));
        guide.OnServer(Rise);
        guide.Tap("hero");
        guide.Tap(guide.Cell<HeroListItem>(cell => cell.data.ID == LeadID));
        guide.ExpectText("经验值已满");
        guide.Picture("Hero");
        guide.Tap("升级");
        guide.Tap("升级");
        guide.ExpectMessage("已经到达最大等级");
        guide.Back();
        Grow(guide);

        guide.BackToCity();
        guide.Tap("bag");
        guide.Tap("extend");
        guide.ExpectMessage("背包已扩充到最大");
        guide.ExpectClosed<BagExtendDialog>();
    }

    static void Rise(Server.Game.Player player)
    {
        // Stores only what was added to the base: a bag with 50 places at first and 200 at most
        // gets 150.
        foreach (var bag in Client.Bag.BagDatas)
            player.State["BagRoom"]![$"{bag.BagID}"]!["ExtendRoom"] = bag.MaxRoom - bag.BaseRoom;
        var hero = player.Hero(LeadID);
        hero["Level"] = Client.Player.MaxLevel;
        hero["Exp"] = Client.Hero.LevelExp[Client.Player.MaxLevel];
        hero["Rank"] = Client.Hero.Ranks.Count;
        // Ratings count from 0 and ranks from 1: with 5 ratings the highest is 4, while with 12
        // ranks the highest is 12.
        hero["Rating"] = Client.Hero.Ratings.Count - 1;
        hero["Meridian"] = new JsonObject { ["MeridianRank"] = 5 };
        // The limit of a talent depends on the hero's rank, so it is read from the highest rank,
        // the one just given.
        foreach (var talent in hero["Talent"]!.AsArray())
            talent!["Level"] = Client.Hero.Ranks[Client.Hero.Ranks.Count].TalentMaxLevel;
        // Creates or replaces an entry for each known mantra, with level 10 for the mantra and for
        // all its buffs, so no page has anything left to raise.
        foreach (var (id, mantra) in Client.Mantra.MantraDatas)
            hero["Mantra"]![$"{id}"] = new JsonObject
            {
                ["ID"] = id, ["Level"] = 10, ["Exp"] = Client.Mantra.GetLevelData(10)!.MantraExp,
                ["Buff"] = new JsonObject(mantra.Buffs.Select(buff => KeyValuePair.Create<string, JsonNode?>($"{buff.ID}", 10))),
            };
    }

    static void Grow(Guide guide)
    {
        guide.Tap("经脉");
        guide.ExpectText("满级");
        guide.Tap("吞服");
        guide.ExpectMessage("经脉已达到最大层数");
        guide.Tap("元神");
        guide.ExpectText("英雄已满阶");
        // At the limit, no cost may be shown.
        guide.ExpectNoText("消耗");
        guide.Picture("Spirits");
        guide.Tap("天赋");
        guide.ExpectText("已满级");
        guide.Picture("Talents");
        guide.Tap("装备");
        guide.Tap("真言");
        guide.Tap(guide.Cell<MantraBuffIcon>());
        guide.ExpectNoText("消耗");
        guide.Picture("Mantra");
        guide.Tap("参悟真言");
        guide.ExpectMessage("当前真言已满级");
    }
}
