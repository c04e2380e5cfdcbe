using GameUI;

namespace Desktop.Tour;

/// <summary>The short message of the whole game.</summary>
sealed class Texts : IFeature
{
    public int Order => 900;

    public void Walk(Guide guide) =>
        guide.Screen("TextTip", () => TextTip.Show("英雄等级不能超过主角等级"), TextTip.Close, seconds: 1);
}
