using GameUI;
using ZorvPlugin.Update;

namespace Desktop.Tour;

/// <summary>The main city by day and by night, and its edges.</summary>
sealed class City : IFeature
{
    public int Order => 10;

    public void Walk(Guide guide)
    {
        guide.Screen("City", () => At(8, .5f));
        guide.Screen("CityWest", () => At(8, 0));
        guide.Screen("CityEastAtNight", () => At(22, 1));

        void At(float hour, float position)
        {
            guide.Until(() => UpdateManager.Ins.PatchVersionCode > 0);
            guide.Seconds(2);
            UI.Load.CloseUI();
            DayLight.FixedHour = hour;
            MainUI.Show();
            BackGroundMovement.instance!.SetPosition(position, instant: true);
        }
    }
}
