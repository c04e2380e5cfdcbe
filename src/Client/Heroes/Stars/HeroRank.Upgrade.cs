namespace GameClient;

public partial class HeroRank
{
    public int UpgradeGoldCost => Data.UpgradeGold;

    /// <summary>The fuse stones suffice; gold and material heroes may still be missing.</summary>
    public bool CanUpgradeRank => GetUpgradeState() is HeroRankUpgradeState.NoGold or HeroRankUpgradeState.CanUpgrade;

    /// <summary>Whether there are enough heroes, or common stones in their place, to give up for the next star.</summary>
    internal bool HasMaterials => Client.Hero.GetCanFuseList(Hero).Count + Client.Hero.GetFuseSoulStoneList(Hero).Count >= Data.NeedHeroCount;

    public string GetStarItemName => Rank <= 3 ? "StarSmallItem" : Rank <= 6 ? "StarBlueItem" : "StarPurppleItem";
    public int GetStarCount => Client.Hero.GetRankStarCount(Rank);

    ItemData FuseStone => field ??= Hero.Data.Data.GetHeroFuseItem!;

    public HeroRankUpgradeState GetUpgradeState() =>
        IsMaxRank ? HeroRankUpgradeState.MaxRank
        : FuseStone.NowAmount < Data.FuseItemAmount ? HeroRankUpgradeState.SoulStoneNotFull
        : Client.Me.Gold.NowValue < UpgradeGoldCost ? HeroRankUpgradeState.NoGold
        : HeroRankUpgradeState.CanUpgrade;

    public HeroRankState DumpState(bool isOld) => new()
    {
        Rank = Rank,
        BattlePoint = Hero.BattlePoint,
        BaseAttr = Hero.TotalAttr,
        TalentMaxLevel = Data.TalentMaxLevel,
    };

    /// <summary>Gains a star. The server takes common stones for each material hero that is missing.</summary>
    /// <param name="onDone">Gets the hero before and after.</param>
    /// <param name="onDoneItems">Gets what came back from the material heroes.</param>
    public void UpRank(
        List<HeroInfo> heroMats,
        Action<bool, HeroRankState?, HeroRankState?>? onDone,
        Action<bool, List<RewardItemInfo>?, List<EquipInfo>?>? onDoneItems)
    {
        if (GetUpgradeState() != HeroRankUpgradeState.CanUpgrade)
        {
            onDone?.Invoke(false, null, null);
            onDoneItems?.Invoke(false, null, null);
            return;
        }
        List<HeroInfo> materials = [.. heroMats];
        List<RewardItemInfo> items = [];
        List<EquipInfo> equips = [];
        HeroRankState? before = null, after = null;
        Client.DataPack.Request("Hero", "UpRank", [Hero.Data.ID, JArray.From(materials, hero => hero.Data.ID)], reply =>
        {
            var fuseStones = Data.FuseItemAmount;
            ModHero.RemoveHeroes(materials);
            before = DumpState(true);
            SetRank(reply[0].AsInt());
            Client.Me.Gold.SetValue(reply[1].AsLong(), reply[2].AsLong());
            after = DumpState(false);
            items.AddRange(RewardItemInfo.ReadRewards(reply[3].OptArray()).Where(line => line.Amount >= 1));
            Client.Bag.ApplyItemAmount(reply[4].GetArray(), items);
            ModHero.KeepEquipment(reply[5]);
            equips.AddRange(ModHero.KeepEquipment(reply[6]));
            FuseStone.ChangeAmount(-fuseStones);
            Client.Item.FindItemByType(ItemType.CommonStone)!.SetAmount(reply[7].AsInt(), null);
        }, success =>
        {
            onDone?.Invoke(success, before, after);
            onDoneItems?.Invoke(success, items, equips);
        });
    }

    protected override bool IsLit => CanUpgradeRank;
}
