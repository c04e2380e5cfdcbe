/*
 * Says whether a building's upgrade can start, or what prevents it.
 */
namespace GameClient;

public enum UpgradeState
{
    CanUpgrade,
    IsInUpgradeing,
    ItemNotEnough,
    NeedHighLevel,
}
