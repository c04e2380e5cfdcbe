/*
 * Opens notices, messages and overlays directly with sample texts, so no game state has to be
 * prepared. Most are closed by the action handed to guide.Screen; the clouds leave once loading is
 * reported as done, and the effect ends by itself.
 */
using GameUI;

namespace Tour;

/// <summary>Walks the notices, messages and overlays that any screen can open.</summary>
sealed class Dialogs : IFeature
{
    public void Walk(Guide guide)
    {
        guide.Screen("Notice", () => NoticeTip.Show(new("活力不足，无法出战。\n是否花费 50 元宝，购买 120 点活力？", 2, "购买", "取消", null, null)), NoticeTip.Close);
        guide.Screen("Message", () => NoticeTip.Show(new("与服务器的连接已断开，请检查网络后重新登录。", 1, "确定", null)), NoticeTip.Close);
        // The messages follow each other at 0.3 seconds, so that the third comes while the first
        // is just 0.6 seconds old.
        guide.Screen("Messages", () =>
        {
            MsgTip.Show("成功添加好友“寒江雪”");
            guide.Seconds(.3f);
            MsgTip.Show("今日还可购买 3 次活力");
            guide.Seconds(.3f);
            MsgTip.Show("帮会“听潮阁”同意了您的申请");
        }, MsgTip.Close, .5f);
        guide.Screen("ShortMessage", () => TextTip.Show("英雄等级不能超过主角等级"), TextTip.Close, 1);
        guide.Screen("Black", BlackScreen.Show, BlackScreen.Close);

        // Must be false before the clouds appear, or they could leave before the picture. Setting
        // it to true is what closes them.
        LoadingBar.IsLoaded = false;
        guide.Screen("Clouds", () => LoadingCloud.Show("正在前往……", null), () => LoadingBar.IsLoaded = true);
        guide.ExpectClosed<LoadingCloud>();
        guide.Screen("Effect", () => EffectShowDialog.Show(Resources.Load<SceneObject>("UI/Effect/Coins")!, 1.5f, null), seconds: .5f);
        guide.ExpectClosed<EffectShowDialog>();
    }
}
