using GameClient;
using GameUI;

namespace Desktop.Tour;

/// <summary>The main city by day and by night, its drawer and its edges.</summary>
sealed class City : IFeature
{
    public void Walk(Guide guide)
    {
        var city = BackGroundMovement.instance!;
        guide.Picture("City", seconds: App.Television ? 6 : 1); // The remote control's keys are explained late.
        guide.Tap("更多");
        guide.Picture("More");
        guide.TapAt(.2f, .3f);
        guide.ExpectNoText("兑换码");

        guide.Drag("历练坛", App.Width / 2f, 0);
        guide.Expect(() => city.Position < .5f);
        guide.Picture("West");

        guide.SkipHours(12);
        guide.ExpectEqual(22, Client.System.NowTime.Hour);
        guide.Screen("EastAtNight", () => city.SetPosition(1, instant: true));
    }
}
