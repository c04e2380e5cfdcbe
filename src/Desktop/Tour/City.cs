using GameUI;

namespace Desktop.Tour;

/// <summary>The main city by day and by night, and its edges.</summary>
sealed class City : IFeature
{
    public void Walk(Guide guide)
    {
        guide.Screen("City", () => At(8, .5f), seconds: App.Television ? 6 : 1.5f); // The remote control's keys are explained late.
        guide.Screen("CityMore", () => Drawer(true), () => Drawer(false));
        guide.Screen("CityWest", () => At(8, 0));
        guide.Screen("CityEastAtNight", () => At(22, 1));
        At(8, .5f);
        guide.Frames(2);

        static void Drawer(bool open) => MainUI.instance!.Object.GetBelow<ShrinkWindow>()!.showButton.On = open;

        static void At(float hour, float position)
        {
            DayLight.FixedHour = hour;
            BackGroundMovement.instance!.SetPosition(position, instant: true);
        }
    }
}
