namespace Game;

/// <summary>
/// Lets the place burn with the rage of a great demon, more in each of his acts: his light lies on the ground round him and in the joints of the court, the sky
/// takes its colour, and a storm rises.
/// </summary>
sealed class RageLight(Field land)
{
    /// <summary>The strength of the light and of the storm in each act.</summary>
    static readonly (float Glow, float Storm)[] acts = [(0, .3f), (.5f, .5f), (.7f, 1)];

    /// <summary>How far it reaches, how much of it the edge of the sky shows, and how strongly the joints glow, from his feet how far in the last act.</summary>
    const float Hearth = 3.8f, Afterglow = .25f, Embers = .5f, Spreading = 4.2f;

    /// <summary>The seconds in which it goes over to the next act, and those in which the sky darkens before he strikes all.</summary>
    const float Kindling = 1.6f, Darkening = .3f;

    float fire;

    /// <summary>What lies over sky and land. Without a demon nothing does.</summary>
    public Gloom Sky { get; private set; }

    public void Show(Actor? demon, Beat? beat, float seconds)
    {
        if (demon is null && fire == 0 && Sky.Low.A == 0)
            return;
        var act = demon?.Rage!.Act ?? 0;
        fire = Maths.MoveTowards(fire, act, seconds / Kindling);
        var strikesAll = demon is { } && beat is { HurlsAll: true };
        var light = demon?.Rage!.Lights[act] ?? Color.White;
        var next = strikesAll ? OfWrath(light.WithAlpha(1), act) : act > 0 ? OfAct(light.WithAlpha(1), act) : Sky with { Low = Sky.Low.WithAlpha(0) };
        if (Sky.Low.A == 0)
            Sky = next with { Low = next.Low.WithAlpha(0) };
        Sky = Gloom.Between(Sky, next, Math.Min(1, seconds / Darkening));
        var (from, to) = (acts[(int)fire], acts[Math.Min((int)fire + 1, acts.Length - 1)]);
        land.Storm = Maths.Blend(from.Storm, to.Storm, fire % 1);
        if (demon is null)
        {
            land.Shine(default, default, Hearth);
            land.Smoulder(default, default, Spreading);
            return;
        }
        var hearth = demon.Body.Standing;
        land.Shine(light.WithAlpha(Maths.Blend(from.Glow, to.Glow, fire % 1)), hearth, Hearth, Afterglow);
        land.Smoulder(light.WithAlpha(Embers * Math.Min(fire, 1)), hearth, Spreading * (1 + fire) / 3);
    }

    /// <summary>
    /// In the second act his rage shines from the horizon up into a night sky, and in the last one the whole sky has its colour. The land stays light, so
    /// that everybody stands out on it.
    /// </summary>
    internal static Gloom OfAct(Color rage, int act)
    {
        var (pale, night, dusk, deep) = (new Color(1, .92f, .8f), new Color(.2f, .16f, .46f), new Color(.42f, .2f, .56f), rage * rage);
        return act == 1
            ? new(Maths.Blend(rage, Color.White, .3f).WithAlpha(.86f), Maths.Blend(night, deep, .2f), Maths.Blend(Color.White, rage, .1f))
            : new(Maths.Blend(rage, pale, .55f).WithAlpha(.82f), Maths.Blend(dusk, deep, .45f), Maths.Blend(Color.White, rage, .1f));
    }

    /// <summary>
    /// While he rises for a great blow night falls, and his light stands behind him: at first low at the horizon, then over half the sky, and at last over all
    /// of it. Everybody still stands out on the land.
    /// </summary>
    internal static Gloom OfWrath(Color rage, int act)
    {
        var (night, land) = (new Color(.07f, .06f, .2f), new Color(.76f, .76f, .92f));
        return new(Maths.Blend(rage, Color.White, .3f).WithAlpha(.94f), Maths.Blend(night, rage, .3f * act), Maths.Blend(land, rage, .07f * act));
    }
}
