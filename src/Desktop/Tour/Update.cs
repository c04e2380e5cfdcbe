/*
 * Shows the update page at a fixed 62 percent, after the running update has a patch version and
 * two more seconds have passed.
 */
using GameClient;
using GameUI;
using ZorvPlugin.Update;

namespace Desktop.Tour;

sealed class Update : IFeature
{
    public string? Account => null;

    public void Walk(Guide guide) => guide.Screen("Update", () =>
    {
        // The real one goes first.
        guide.Until(() => UpdateManager.Ins.PatchVersionCode > 0);
        guide.Seconds(2);
        Client.Config.IsInReview = false;
        UpdateUI.Show("下载资源:62.00%(2/3)", .62f);
    });
}
