/*
 * ToJson writes these as numbers, so inserting or reordering values changes what they mean.
 */
namespace GameClient;

public enum ActivityType
{
    Normal,
    FirstPay,
    LuckyCat,
    MallPackage,
    Notice,
    Loading,
    SignIn,
    Devotion,
    RechageAD,
    LevelPackage,
    TVScan,
    LimitHero,
    Carnival,
    LuckyOne,
    Turntable,
}
