namespace GameUI;

/// <summary>Gives the city the light of the hour: as it was drawn by day, warmer in the evening, blue with lit windows at night.</summary>
public sealed class DayLight : Component
{
    /// <summary>The colours of a day, from midnight to midnight.</summary>
    static readonly (float Hour, Color Scenery, Color Sky, float Lights)[] day =
    [
        (0, new(.66f, .7f, .96f), new(.21f, .33f, .72f), 1),
        (4.5f, new(.66f, .7f, .96f), new(.21f, .33f, .72f), 1),
        (6, Color.White, Color.White, 0),
        (17, Color.White, Color.White, 0),
        (18.5f, new(1, .8f, .76f), new(1, .74f, .7f), .5f),
        (20, new(.66f, .7f, .96f), new(.21f, .33f, .72f), 1),
        (24, new(.66f, .7f, .96f), new(.21f, .33f, .72f), 1),
    ];

    float shown = -1;

    /// <summary>A fixed hour for screenshots. With a negative value the game's clock is used.</summary>
    public static float FixedHour { get; set; } = -1;

    /// <summary>The mists have the colour of the sky.</summary>
    public List<Image> sky = [];
    public List<Image> scenery = [];

    /// <summary>The images that are visible only at night.</summary>
    public List<Image> lights = [];

    protected override void OnCreated()
    {
        foreach (var building in Object.GetAllBelow<MainCityEntranceUnlock>(hidden: true))
        {
            scenery.AddRange(building.clouds.GetAllBelow<Image>(hidden: true));
            sky.Add(building.mist);
        }
    }

    protected override void OnFrame()
    {
        var hour = FixedHour >= 0 ? FixedHour : Client.System.NowTimeStamp / 60 % (24 * 60) / 60f + 8;
        if (hour != shown)
            Show(shown = hour);
    }

    void Show(float hour)
    {
        hour = Maths.Repeat(hour, 24);
        var next = 1;
        while (day[next].Hour < hour)
            next++;
        var (from, to) = (day[next - 1], day[next]);
        var part = (hour - from.Hour) / (to.Hour - from.Hour);
        foreach (var image in sky)
            image.Color = Maths.Blend(from.Sky, to.Sky, part);
        foreach (var image in scenery)
            image.Color = Maths.Blend(from.Scenery, to.Scenery, part);
        foreach (var image in lights)
            image.Color = image.Color.WithAlpha(Maths.Blend(from.Lights, to.Lights, part));
    }
}
