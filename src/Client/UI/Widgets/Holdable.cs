namespace GameUI;

static class Holdable
{
    /// <summary>Does again and again what a click does, until the calls of the component are cancelled. Letting go is then no further click.</summary>
    public static void Repeat<T>(this T button, Action act, float after, float perSecond) where T : Component, IHoldable => button.CallLater(() =>
    {
        Pointers.HasActed = true;
        act();
    }, after, 1 / perSecond);
}
