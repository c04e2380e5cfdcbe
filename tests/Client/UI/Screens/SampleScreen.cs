/*
 * Supplies small screens that log their own life, so that tests of the dialog stack can compare
 * the order of events. The base class writes fills, pauses, resumes and destruction to one static
 * list, Calls, which a test has to clear before it starts. The sealed screens differ in the parts
 * and stack flags of their Info0, and their UIType values serve as distinct keys. Ground, Bar and
 * Veil are shared parts that several screens name.
 */
using GameUI;

namespace Tests.Screens;

/// <summary>Records what happens to it.</summary>
public abstract class SampleScreen : DialogUI
{
    public static List<string> Calls { get; } = [];

    protected internal override void OnDestroyed() => Calls.Add($"{Object} gone");
    public override void SetData() => Calls.Add($"{Object} filled");

    public override void PauseUI()
    {
        base.PauseUI();
        Calls.Add($"{Object} paused");
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        Calls.Add($"{Object} resumed");
    }
}

public sealed class City : SampleScreen
{
    /// <summary>
    /// Opening City over other menus drops them: after Bag, Sale and City the stack holds one
    /// level.
    /// </summary>
    public static BaseUIInfo Info0 = new(UIType.Menu_Adventure, ["Ground", "City", "Bar"]) { SortIndex = 0, IsChangeStack = true, IsInBottomStack = true };
}

public sealed class Bag : SampleScreen
{
    public static BaseUIInfo Info0 = new(UIType.Menu_AdventureLevel, ["Ground", "Bag", "Bar"]) { SortIndex = 0 };

    /// <summary>
    /// Belongs to the level of the stack, not to the class as a whole: going back to an earlier Bag
    /// brings back the tab it had there.
    /// </summary>
    static readonly Purpose<string> tab = new("");

    public static string Tab { get => tab.Value; set => tab.Value = value; }
    public static string? Filled { get; private set; }

    /// <summary>
    /// The tab is set in the callback, not before the call, so that a Bag already open keeps its
    /// own tab when a second one is put over it.
    /// </summary>
    public static void Show(string tab) => UI.Dialog.ShowUI<Bag>(Info0, () => Tab = tab);

    public override void SetData()
    {
        base.SetData();
        // Records the tab at the moment of filling, which shows whether the value was restored
        // before SetData ran.
        Filled = Tab;
    }
}

public sealed class Guild : SampleScreen
{
    /// <summary>
    /// Opened over City and Bag, it leaves City to go back to but not Bag. It also stays the same
    /// object while another menu covers it.
    /// </summary>
    public static BaseUIInfo Info0 = new(UIType.Menu_HomeMineBoard, ["Ground", "Guild"]) { SortIndex = 0, IsChangeStack = true, IsNotCloseClear = true };
}

public sealed class Sale : SampleScreen
{
    public static BaseUIInfo Info0 = new(UIType.Dialog_GuildModifyAnn, ["Veil", "Sale"]);
}

public sealed class Price : SampleScreen
{
    public static BaseUIInfo Info0 = new(UIType.Dialog_GuildMember, ["Veil", "Price"]);
}
