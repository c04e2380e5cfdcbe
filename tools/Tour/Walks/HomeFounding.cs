/*
 * Takes the home out of the player's state on the server, so that entering it asks for a name
 * again, and then builds the tower 天鉴阁 up to level 1. The days are skipped only after the work has
 * begun.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Founds a home and builds its first tower.</summary>
sealed class HomeFounding : IFeature
{
    public void Walk(Guide guide)
    {
        guide.OnServer(player => player.State.Remove("Home"));
        guide.Tap("仙府");
        guide.Picture("Name");
        // Nothing is typed, so the proposed name is accepted.
        guide.Tap("确定");
        guide.ExpectText("的仙府");
        guide.BackToCity();
        guide.Tap("背包");
        guide.Tap(guide.Cell<ItemPackageGrid>(cell => cell.info?.Data.Name == "青木天鉴"));
        guide.Tap("使用");
        guide.Expect<HomeBuildUpgradeDialog>(); // A tower that isn't built yet takes no chest.
        guide.Back();
        guide.Tap("天鉴阁");
        guide.Tap("开工");
        guide.Tap("天鉴阁");
        guide.ExpectMessage("后升级完毕");
        guide.Picture("Building");

        guide.SkipDays(3);
        guide.Tap("天鉴阁");
        guide.ExpectMessage("请先打扫");
        guide.Picture("Dirty");
        // After three days the home is dirty, and the finished tower opens only once it has been
        // swept.
        guide.Tap("清扫");
        guide.Tap("天鉴阁");
        guide.Expect<HomeBuildFinishUpgradeDialog>();
        guide.Tap("确定");
        guide.Expect<HomeAdmireStarBoard>();
        guide.ExpectEqual(1, Client.Me.Home!.AdmireStar.Level);
    }
}
