using System.Text.RegularExpressions;

namespace GameUI;

/// <summary>A value that the player can raise and, behind an arrow, what the next step makes of it. It swells when it has grown.</summary>
public sealed partial class GrowthValue : Component
{
    public Text txtNow;
    public Text txtNext;

    /// <summary>The arrow, which hides with the next value.</summary>
    public SceneObject goArrow;
    public TweenScale swell;

    object? owner;

    /// <param name="owner">Whose value it is; another owner's value does not swell.</param>
    /// <param name="next">Null or empty when there is no next step.</param>
    public void Show(object owner, string now, string? next)
    {
        if (this.owner == owner && txtNow.Value != now)
            swell.Replay();
        this.owner = owner;
        txtNow.Value = now;
        txtNext.Value = next ?? "";
        goArrow.Active = txtNext.Object.Active = !string.IsNullOrEmpty(next);
    }

    /// <summary>Returns the numbers of a text that differ from those of the text before it, such as "375%".</summary>
    public static string Changed(string before, string after)
    {
        var old = Numbers().Matches(before);
        var changed = Numbers().Matches(after).Where((number, i) => i >= old.Count || number.Value != old[i].Value);
        return string.Join("、", changed.Select(number => number.Value));
    }

    [GeneratedRegex(@"[+-]?\d+(\.\d+)?[%秒点]?")]
    private static partial Regex Numbers();
}
