namespace GameClient;

public partial class ModHero
{
    /// <summary>
    /// Why the hero can't be dismantled or given up for a star, in the player's words; null when it can. A dispatch task keeps its
    /// heroes until the reward is claimed, because its duration depends on their number.
    /// </summary>
    public static string? GetDefuseRefusal(HeroInfo hero) =>
        hero.IsDefaultHero ? "初始英雄无法分解"
        : hero.IsInHook ? "英雄当前在主线战斗中"
        : Client.ImmortalTask.GetTaskInfoList().Exists(task => task.Team.IsInTeam(hero.Data.ID)) ? "英雄当前在勤务殿任务中"
        : Client.Arena.DefenceTeam?.IsInTeam(hero.Data.ID) == true ? "英雄当前在练武台防守阵容中"
        : hero.isPractic ? "英雄正在修炼中"
        : null;

    /// <summary>What dismantling these heroes would return. Entries of one item are not merged.</summary>
    public List<ItemAmount>? CalcDefuseConvert(List<HeroInfo>? heroList)
    {
        if (heroList == null)
            return null;
        List<ItemAmount> items = [];
        foreach (var hero in heroList)
        {
            items.Add(new(hero.Data.Data.SoulStone!, hero.SoulStoneConvert));
            if (hero.Meridian != null)
                items.Add(hero.Meridian.MeridianStoneConvert);
        }
        var exp = heroList.Sum(hero => (long)hero.Level.Exp);
        items.AddRange(CalcExpPotionConvert((int)(exp * DefuseExpConvertRatio)) ?? []);
        return items;
    }

    /// <summary>The experience in the largest potions possible; what is left below the smallest one is lost.</summary>
    public List<ItemAmount>? CalcExpPotionConvert(int exp)
    {
        if (exp < 1)
            return null;
        List<ItemAmount> potions = [];
        foreach (var potion in Client.Item.GetItems(ItemType.ExpPotion).OrderByDescending(potion => potion.ItemParam))
        {
            if (potion.ItemParam < 1 || exp < potion.ItemParam)
                continue;
            potions.Add(new(potion, exp / potion.ItemParam));
            exp %= potion.ItemParam;
        }
        return potions;
    }

    /// <summary>Gives up heroes for good.</summary>
    /// <param name="onDone">Gets the items returned and the equipment that the heroes wore.</param>
    public void Defuse(List<HeroInfo> list, Action<bool, List<RewardItemInfo>, List<EquipInfo>>? onDone)
    {
        List<HeroInfo> heroes = [.. list];
        List<RewardItemInfo> rewards = [];
        List<EquipInfo> equips = [];
        Client.DataPack.Request("Hero", "Defuse", [JArray.From(heroes, hero => hero.Data.ID)], reply =>
        {
            rewards.AddRange(RewardItemInfo.ReadRewards(reply[0].OptArray()));
            Client.Bag.ApplyItemAmount(reply[1].GetArray(), rewards);
            RemoveHeroes(heroes);
            equips.AddRange(KeepEquipment(reply[2]));
            Client.EventMgr.SendEvent(EventEnum.Hero_Defuse, heroes);
        }, success => onDone?.Invoke(success, rewards, equips));
    }

    public override void OnHeroGone(HeroInfo hero)
    {
        hero.NotifyEnabled = false;
        heroRankSoulList.Remove(hero);
    }

    /// <summary>Takes heroes who are given up from the player and from whatever counts on them.</summary>
    internal static void RemoveHeroes(List<HeroInfo> heroes)
    {
        foreach (var hero in heroes)
        {
            Client.Me.RemoveMyHero(hero.Data.ID);
            Client.Ins.TellHeroGone(hero);
        }
        Client.Me.RefreshOwnComboSkills();
    }

    /// <summary>Puts the equipment of heroes who are gone into the bag.</summary>
    internal static List<EquipInfo> KeepEquipment(JToken records)
    {
        List<EquipInfo> equips = [.. (records.GetArray() ?? []).Select(record => new EquipInfo(record.AsArray()))];
        foreach (var equip in equips)
            Client.Equip.AddInfo(equip);
        return equips;
    }
}
