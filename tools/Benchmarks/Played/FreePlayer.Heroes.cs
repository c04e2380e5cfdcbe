/*
 * Chooses the campaign team and spends what the player owns on it. RaiseTeam is the way in: it
 * calls and picks heroes first, because all later steps work on Team, which is read afresh from
 * the client at each use. The single steps make at most one improvement per call and return
 * whether it succeeded, so that Repeat can run them until nothing more can be paid. The story part
 * uses several of them on their own.
 */
using GameClient;

namespace Benchmarks;

// Choosing the team and spending on it.
sealed partial class FreePlayer
{
    const int TeamSize = 5;

    /// <summary>A failure beyond this level costs a level.</summary>
    const int SafeIntensifyLevel = 8;

    /// <summary>A hero who has been raised further than this is not replaced.</summary>
    const int SettledLevel = 35;

    static List<HeroInfo> Team => [.. Client.Campaign.Team.Heros.OfType<HeroInfo>()];
    static IEnumerable<EquipInfo> Worn => Team.SelectMany(hero => hero.WornEquips);

    /// <summary>
    /// Takes the first five heroes in the given order, so callers put those who matter most in
    /// front. Fewer than five make a smaller team.
    /// </summary>
    static TeamInfo TeamOf(IEnumerable<HeroInfo> heroes)
    {
        var team = new TeamInfo();
        foreach (var hero in heroes.Take(TeamSize))
            team.SetHero(hero, -1);
        return team;
    }

    void RaiseTeam()
    {
        CallHeroes();
        ChooseTeam();
        Repeat(DrinkPills);
        // Forging comes before Dress, so that new pieces can be worn in the same round.
        Repeat(() => Forge(IsNeeded));
        foreach (var hero in Team)
        {
            Repeat(() => RaiseRating(hero));
            RaiseStars(hero);
            Dress(hero);
        }
        Repeat(RaiseSkill);
        Repeat(RaiseTalent);
        // Works on the least intensified piece each time, so the pieces rise together. It stops
        // when the lowest has reached level 8 or a request fails, and leaves 30 stamina for other
        // uses.
        Repeat(() => Worn.MinBy(piece => piece.IntensifyLevel) is { IntensifyLevel: < SafeIntensifyLevel } piece && Intensify(piece, keptStamina: 30));
        if (Client.Bag.GetBagInfoByType(ItemClass.Equipment)!.RemainRoom < 40)
            Smelt(pieces: 20);
    }

    void CallHeroes()
    {
        // Calls a kind of hero that is not yet unlocked, or one already in the team, whose copies
        // can raise its stars.
        foreach (var kind in Client.Hero.GetAllDatas(0, onlyHero: true))
            if (Client.Hero.GetHeroField(kind.ID) is { CanCall: true } field && (!field.IsUnlocked || Team.Exists(hero => hero.Data.Data == kind)))
                Take<List<RewardItemInfo>?>(field.Call);
    }

    /// <summary>The heroes with the most stars, one of them in armour.</summary>
    void ChooseTeam()
    {
        // Compares settled members first, then stars, then level. A member counts one star more
        // than he has, so a newcomer with five stars only draws level with a member of four, and
        // the hero's level decides. Of several copies of a hero, the best stays.
        var best = Me.UnSortMyHeros.Where(hero => !hero.IsWorking)
            .OrderByDescending(hero => (hero.IsInHook && hero.Level > SettledLevel, hero.Rank.Rank + (hero.IsInHook ? 1 : 0), hero.Level.Level))
            .DistinctBy(hero => hero.Data.Data.ID).ToList();
        // Union keeps the order and drops repeats, so one armoured hero and, if wanted, one healer
        // get their places before the best fill the rest.
        var team = TeamOf(best.Where(TeamInfo.IsArmoured).Take(1).Union(best.Where(Heals).Take(wantsHealer ? 1 : 0)).Union(best));
        // Saves only when somebody new joins.
        if (team.Heros.OfType<HeroInfo>().Any(hero => !hero.IsInHook))
            Ask(done => Client.Campaign.SaveTeam(team, done));
    }

    /// <summary>
    /// A healer is known only by this phrase in a skill's description, so a change of the game's
    /// text changes the choice.
    /// </summary>
    static bool Heals(HeroInfo hero) => hero.Skills.Exists(skill => skill.Data.Description.Contains("同伴恢复"));

    /// <summary>The lowest hero drinks towards the next tenth level, so that the team stays level.</summary>
    bool DrinkPills()
    {
        if (Team.Where(hero => !hero.Level.IsMaxLevel).MinBy(hero => hero.Level.Level) is not { Level: var level } hero
            || Client.Bag.GetItems(ItemType.ExpPotion).MinBy(stack => stack.Data.ItemParam) is not { } pills)
            return false;
        // The goal lies a tenth of the level higher, so level 30 aims at 33, but at most one below
        // the highest level.
        var missing = level.GetExpByLevel(Math.Min(level + level / 10, level.MaxLevel - 1)) - level.Exp;
        // The added one covers the remainder of the division: 250 missing points and pills of 100
        // take three pills. The stack's amount is the limit.
        return Ask(done => pills.Use(Math.Min(pills.Amount, missing / pills.Data.ItemParam + 1), [hero], done));
    }

    /// <summary>
    /// Refuses a hero who is already above the lowest rating in the team, which keeps the ratings
    /// close together. The answer about the spirit stones is ignored; only the upgrade decides the
    /// result.
    /// </summary>
    bool RaiseRating(HeroInfo hero)
    {
        if (!IsOpen("Hero.Rating") || hero.Rating > Team.Min(other => other.Rating.Rating))
            return false;
        Ask(done => hero.EquipSpirit(hero.CanEquipSpiritStones, done));
        return Ask(done => hero.Rating.UpgradeRating((success, _, _) => done(success)));
    }

    bool RaiseStars(HeroInfo hero)
    {
        var needed = hero.Rank.Data.NeedHeroCount;
        // Copies that work, fight or defend are spared. Free copies are used first and soul stones
        // count for the rest: two copies and one stone meet a need of three.
        var copies = Client.Hero.GetCanFuseList(hero).Where(copy => copy is { IsWorking: false, IsInHook: false, IsInDefence: false }).Take(needed).ToList();
        return IsOpen("Hero.UpRank") && !hero.IsWorking && copies.Count + Client.Hero.GetFuseSoulStoneList(hero).Count >= needed
            && Ask(done => hero.Rank.UpRank(copies, (success, _, _) => done(success), null));
    }

    void Dress(HeroInfo hero)
    {
        // Slots without a recommended piece give null, which OfType drops.
        var better = Enumerable.Range(0, HeroInfo.EquipSlotCount).Select(hero.GetRecommondEquip).OfType<EquipInfo>().ToList();
        if (better.Count > 0)
            Ask(done => hero.OnekeyEquip(better, done));
    }

    /// <summary>
    /// Does one thing per call, in this order: unlock a skill, raise a rating, upgrade the lowest
    /// skill. A refused request returns false and so ends the caller's Repeat.
    /// </summary>
    bool RaiseSkill()
    {
        if (!IsOpen("Hero.UpgradeSkill"))
            return false;
        var skills = Team.SelectMany(hero => hero.Skills).ToList();
        if (skills.Find(skill => skill.CanUnlock) is { } locked)
            return Ask(locked.UnlockSkill);
        if (skills.Find(skill => skill.CanUpRating) is { } ripe)
            return Ask(ripe.UpRatingSkill);
        // The eager player upgrades at any price; the patient one pays at most a tenth of his
        // gold.
        return skills.Where(skill => skill.CanUpgrade && (isEager || IsCheap(skill.UpgradeGoldCost))).MinBy(skill => skill.BaseLevel) is { } lowest
            && Ask(done => lowest.Upgrade(lowest.Index, lowest.Data.ID, done));
    }

    bool RaiseTalent() => IsOpen("Hero.UpgradeTalent")
        && Team.SelectMany(hero => hero.Talents).Where(talent => talent.CanUpgrade).MinBy(talent => talent.Level) is { } lowest && Ask(lowest.Upgrade);

    /// <summary>
    /// Returns whether the request was answered with success; the second value of the answer is
    /// dropped. The stamina must cover the step and still leave keptStamina.
    /// </summary>
    bool Intensify(EquipInfo piece, int keptStamina)
    {
        var stones = Client.Item.FindItemByType(ItemType.IntensifyMat)!;
        return IsOpen("Equip.Intensity") && piece.GetEquipIntensifyData() is { } step
            && stones.NowAmount >= step.MatAmount && IsCheap(step.CoinCost) && Me.Stamina.NowValue >= step.StaminCost + keptStamina
            && Take<bool>(done => piece.Intensify([new(stones, step.MatAmount)], done));
    }

    /// <summary>Forges the highest of the wanted recipes that can be paid.</summary>
    bool Forge(Predicate<EquipBuildData> isWanted)
    {
        if (!IsOpen("Equip.Build") || Client.Equip.GetBuildDataList(Me.Level).Find(recipe => CanPay(recipe) && isWanted(recipe)) is not { } chosen
            || !Take<List<EquipInfo>?>(done => Client.Equip.Build(chosen.ID, [], done)))
            return false;
        // Takes the used materials off the amounts held here, before Repeat asks CanPay again.
        chosen.SubItems.ForEach(spent => spent.Data.ChangeAmount(-spent.Amount));
        return true;

        static bool CanPay(EquipBuildData recipe) =>
            recipe.MissingMaterial is null && Me.Stamina.NowValue >= recipe.Stamina && Client.Equip.DefuseValueItem.NowAmount >= recipe.DefuseValue;
    }

    /// <summary>More heroes wear something twenty levels lower in this slot than the bag holds pieces for.</summary>
    static bool IsNeeded(EquipBuildData recipe) =>
        Team.Count(hero => !hero.WornEquips.Any(piece => piece.Data.Type == recipe.Type && piece.HeroLevel > recipe.Level - 20))
        > Client.Equip.GetEquipCountById(recipe.ID);

    /// <summary>Smelts the worst pieces of the bag.</summary>
    bool Smelt(int pieces)
    {
        const int mostStaminaForOne = 3;
        // Reckons with three stamina for each piece, so 45 stamina allow 15 of 20 pieces. Taking
        // from the end relies on the list being sorted with the best first.
        var worst = Client.Equip.allEquipList.TakeLast((int)Math.Min(pieces, Me.Stamina.NowValue / mostStaminaForOne)).ToList();
        return IsOpen("Equip.Defuse") && worst.Count > 0 && Ask(done => Client.Equip.Defuse(worst, (success, _, _) => done(success)));
    }
}
