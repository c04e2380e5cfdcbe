using GameUI;

namespace Tour;

/// <summary>What shows before the login: the logo and the download of an update.</summary>
sealed class Update : IFeature
{
    public string? Account => null;

    public void Walk(Guide guide)
    {
        guide.Expect<LoginUI>(30);
        guide.Screen("Download", () => UpdateUI.Show("下载资源:62.00%(2/3)", .62f));
        guide.Screen("Error", () => ErrorTip.Show("更新失败，请检查网络后重试。", "重试", null));
        guide.Screen("Logo", LogoTip.Show, seconds: 1);
        guide.Expect<LoginUI>(30);
    }
}
