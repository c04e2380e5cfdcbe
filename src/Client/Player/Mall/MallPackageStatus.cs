/*
 * Labels a package with one state; Normal is zero, the default.
 */
namespace GameClient;

public enum MallPackageStatus
{
    Normal,
    TimeLimit,
    HotSale,
    Recommend,
}
