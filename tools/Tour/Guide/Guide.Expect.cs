using System.Runtime.CompilerServices;
using GameUI;

namespace Tour;

// Each expectation waits a few game seconds before it fails.
sealed partial class Guide
{
    /// <summary>Expects a screen that is open and not under a dialog, or any other active component, and returns it.</summary>
    public T Expect<T>(float seconds = Patience) where T : Component =>
        Within(seconds, () => Shown<T>(), framesPerTry: 3) ? Shown<T>()! : throw new WalkFailure($"{typeof(T).Name} did not open, or a dialog covers it.");

    /// <summary>Closes what greets the player before this screen, and returns it.</summary>
    public T ExpectGreeting<T>() where T : Component
    {
        Until(() =>
        {
            if (!IsOpen<T>() && UI.Dialog.CurrentDialog != UIType.None)
                Back();
            return IsOpen<T>();
        }, 30, $"{typeof(T).Name} to greet the player");
        return Expect<T>();
    }

    public void ExpectClosed<T>(float seconds = Patience) where T : Component
    {
        if (!Within(seconds, () => !Scenes.Find<T>(), framesPerTry: 3))
            throw new WalkFailure($"{typeof(T).Name} is still open.");
    }

    /// <summary>Whether a screen is open and not under a dialog right now.</summary>
    public bool IsOpen<T>() where T : Component => Shown<T>();

    static T? Shown<T>() where T : Component => LoadingBar.IsShowing && typeof(T) != typeof(LoadingBar) ? null
        : Scenes.FindAll<T>().Find(found => found is not BaseItem { State: BaseItem.StateEnum.Pause });

    /// <summary>Expects a label that contains this text.</summary>
    public void ExpectText(string part, Element? within = null)
    {
        if (!Within(Patience, () => Sees(part, within), framesPerTry: 6))
            throw new WalkFailure($"No text contains \"{part}\". Texts: {string.Join(" ", new Sight().Texts.Select(text => Sight.Quote(text.Value)).Distinct().Take(80))}");
    }

    public void ExpectNoText(string part, Element? within = null)
    {
        if (!Within(Patience, () => !Sees(part, within), framesPerTry: 6))
            throw new WalkFailure($"A text still contains \"{part}\".");
    }

    /// <summary>Whether a label contains this text right now.</summary>
    public bool Sees(string part, Element? within = null)
    {
        var scope = within is { } element ? Find(element) : null;
        return new Sight().Texts.Any(text => (!scope || text.Place.IsBelow(scope.Place)) && Sight.Plain(text.Value).Contains(part));
    }

    /// <summary>Expects that a toast or notice with this text has shown since the last input.</summary>
    public void ExpectMessage(string part)
    {
        if (!Within(Patience, () => messages.Any(message => Sight.Plain(message).Contains(part))))
            throw new WalkFailure($"No toast or notice said \"{part}\".");
        refusals.RemoveAll(refusal => refusal.Reason.Contains(part));
    }

    public void Expect(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "") => Until(condition, Patience, what);

    public void Expect(bool condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        if (!condition)
            throw new WalkFailure($"Expected {what}.");
    }

    public void ExpectEqual<T>(T expected, T actual, [CallerArgumentExpression(nameof(actual))] string what = "")
    {
        if (!EqualityComparer<T>.Default.Equals(expected, actual))
            throw new WalkFailure($"{what} is {actual}, expected {expected}.");
    }
}
