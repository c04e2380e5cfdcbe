/*
 * Names the numbers in the item table's ItemType column, so that code can cast a row's value and
 * compare it. The names matter too: the account file uses them as keys of Amounts, and renaming
 * one that is used there would make reading fail.
 */
namespace Server.Game;

/// <summary>The column <c>ItemType</c> of the items.</summary>
enum ItemKind
{
    Money = 100, Gold = 101, Gem = 102, ArenaCoin = 103, ConquestCoin = 104, GuildCoin = 105, GloryCoin = 106, Score = 107,
    AltarTicket = 108, MineCoin = 109, ArtifactBreach = 110, Honour = 111, VipCard = 112, SmeltingValue = 114, MazeTicket = 115,
    /// <summary>
    /// GrownPlayer.Things passes over PlayerExp to Artifact, 201 to 211, as one range, so a new
    /// kind numbered in between would be left out as well.
    /// </summary>
    PlayerExp = 201, Hero = 202, Equipment = 203, Stamina = 204, MonthCard = 205, ExtremeCard = 206, VipLevel = 207, VipExp = 208,
    GuildExp = 209, StaminaCard = 210, Artifact = 211, HomeCoin = 213, FuseStone = 214,
    SweepTicket = 301, IntensifyStone = 303, ExpPotion = 304, StaminaPotion = 305, TalentLock = 306, CashTicket = 307, BossBuff = 308,
    RatingStone = 309, SkillPotion = 310, SoulStuff = 312, RewardBox = 313, ArtifactBreachTicket = 314, ProtectSign = 316, ChestKey = 317,
    HeadIcon = 318, HeadFrame = 319, RobbedTitle = 320, Title = 321, Devotion = 322, MeridianStone = 326, Potion = 330, SilkBag = 331,
    HolyDew = 332, JadeSpring = 333, EquipmentBox = 334, SkillScroll = 335, SpecialHeadIcon = 336, SetEquipmentBox = 337,
    GoldTrumpet = 345, SilverTrumpet = 346, SoulStone = 401, CommonStone = 402, SpiritStone = 501, BreakItem = 602,
    IntensifySymbol = 604, ForgeSymbol = 605, EquipGem = 606, Iron = 609, Trepan = 771,
}
