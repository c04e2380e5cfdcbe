/*
 * Names the outcomes of TalentInfo.GetUpgradeState, which tests the level limit before the powder.
 */
namespace GameClient;

public enum TalentUpgradeState
{
    MaxLevel,
    NoSoulStone,
    CanUpgrade,
}
