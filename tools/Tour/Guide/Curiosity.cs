using GameUI;

namespace Tour;

/// <summary>Draws a random walk to the controls that it has seldom tapped, and to those that have led to screens with such controls.</summary>
sealed class Curiosity
{
    /// <summary>The share of a screen's appeal that passes to the control that leads there.</summary>
    const double Discount = .7;

    readonly Dictionary<string, (int Taps, string LedTo)> controls = [];
    readonly Dictionary<string, double> appeals = [];
    string screen = "";
    string? tapped;

    /// <summary>Returns the index of the next control to try.</summary>
    /// <param name="screens">Names what is open.</param>
    public int Choose(string screens, List<SceneObject> targets, Random chance)
    {
        if (tapped is not null)
            controls[tapped] = (controls.GetValueOrDefault(tapped).Taps + 1, screens == screen ? "" : screens);
        tapped = null;
        screen = screens;
        var appeal = targets.ConvertAll(target => AppealOf(KeyOf(target)));
        appeals[screen] = appeal.Max();
        return Enumerable.Range(0, targets.Count).MaxBy(i => appeal[i] * Math.Pow(chance.NextDouble(), 2));
    }

    public void NoteTap(SceneObject control) => tapped = KeyOf(control);

    double AppealOf(string key) => controls.TryGetValue(key, out var known)
        ? Math.Max(1 / Math.Pow(known.Taps + 1, 2), Discount * appeals.GetValueOrDefault(known.LedTo) / Math.Pow(known.Taps, .25))
        : 1;

    /// <summary>Numbers are left out, and so are the labels of whole cells: a long list is not a hundred new things.</summary>
    static string KeyOf(SceneObject control)
    {
        var name = control.Get<BaseLoopListItem>() ? "" : Sight.NameOf(control);
        return string.Concat($"{Sight.PathOf(control)} {name}".Where(letter => !char.IsAsciiDigit(letter)));
    }
}
