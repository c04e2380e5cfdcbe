/*
 * Exercises the dialog stack: which screens stand on which layer, in what order they are filled,
 * paused and destroyed, and where closing or jumping back leads. The constructor writes tiny XML
 * templates for the sample screens into a temporary folder and points App.ContentFolder at it.
 * Tests open screens through Dialog.ShowUI and compare Shown, the visible objects, and Calls, the
 * log of SampleScreen. Closed screens are destroyed with a delay, so Frames has to run before a
 * check on what is gone.
 */
using GameClient;
using GameUI;

namespace Tests.Screens;

public class StackTests : ClientTest
{
    readonly string folder = Directory.CreateTempSubdirectory("screens").FullName;
    /// <summary>
    /// Collects the type from each UI_EnterDialog event, which also comes when a closed screen
    /// uncovers an older one.
    /// </summary>
    readonly List<UIType> entered = [];

    public StackTests()
    {
        // Makes the classes of this assembly known to the templates, whose root elements name
        // them.
        Template.AddClasses(typeof(City).Assembly);
        foreach (var screen in (string[])["City", "Bag", "Guild", "Sale", "Price"])
            File.WriteAllText($"{folder}/{screen}.xml", $"<Tests.Screens.{screen} area='0 0 0 0'/>");
        foreach (var page in (string[])["First", "Second"])
            File.WriteAllText($"{folder}/{page}.xml", "<Tests.Screens.Page area='0 0 0 0'/>");
        // The shared parts are marked CanDestroy='false', so they outlast a change of menu.
        foreach (var shared in (string[])["Ground", "Bar", "Veil"])
            File.WriteAllText($"{folder}/{shared}.xml", "<BaseItem area='0 0 0 0' CanDestroy='false'/>");
        App.ContentFolder = folder;
        // The log is static and would otherwise start with the lines of an earlier test.
        SampleScreen.Calls.Clear();
        Client.EventMgr.AddListener(EventEnum.UI_EnterDialog, (_, args) => entered.Add((UIType)args[0]));
    }

    public override void Dispose()
    {
        // The folder is removed last, since it holds the content the UI was running on.
        base.Dispose();
        Directory.Delete(folder, true);
    }

    static ModDialog Dialog => UI.Dialog;

    /// <summary>The visible screens from back to front: "0 City, 1 Veil, 1 Sale".</summary>
    static string Shown => string.Join(", ",
        from layer in Dialog.DialogLaysers
        from child in Enumerable.Range(0, layer.ChildCount).Select(layer.Child)
        where child.Object.ActiveInTree
        select $"{layer.Object.Name} {child.Object.Name}");

    /// <summary>
    /// Reading this empties the log, so a check sees what has happened since the one before;
    /// reading it twice gives "" the second time.
    /// </summary>
    static string Calls
    {
        get
        {
            var calls = string.Join(", ", SampleScreen.Calls);
            SampleScreen.Calls.Clear();
            return calls;
        }
    }

    [Fact]
    public void Dialogs_stand_on_layers_of_their_own_and_share_the_veil()
    {
        Dialog.ShowUI<City>(City.Info0);
        Dialog.ShowUI<Sale>(Sale.Info0);
        Dialog.ShowUI<Price>(Price.Info0);
        // There is one Veil, and it has moved from Sale's layer to Price's.
        Assert.Equal("0 Ground, 0 City, 0 Bar, 1 Sale, 2 Veil, 2 Price", Shown);
        Assert.Equal([0, 100, 200], Dialog.DialogLaysers.Select(layer => layer.Object.Get<Canvas>()!.Order));
        // City is paused anew with each dialog that opens above it, so its line appears twice.
        Assert.Equal("City filled, City paused, Sale filled, City paused, Sale paused, Price filled", Calls);

        Dialog.CloseUI();
        Frames();
        Assert.Equal("0 Ground, 0 City, 0 Bar, 1 Veil, 1 Sale", Shown);
        // Price is logged last because its destruction waits for the frame, after the screens
        // below have been set again.
        Assert.Equal("City paused, Sale resumed, Price gone", Calls);
        // The last two entries come from the close: City and Sale are both entered again.
        Assert.Equal([City.Info0.Type, Sale.Info0.Type, Price.Info0.Type, City.Info0.Type, Sale.Info0.Type], entered);
    }

    [Fact]
    public void A_dialog_that_a_menu_covered_comes_back_with_what_it_was_opened_for()
    {
        List<Sale> filled = [];
        Dialog.ShowUI<City>(City.Info0);
        // The callback stays with this level of the stack: it runs on opening and again when the
        // dialog is rebuilt, which gives the two entries expected below.
        Dialog.ShowUI<Sale>(Sale.Info0, filled.Add);
        Dialog.ShowUI<Bag>(Bag.Info0);
        Frames();

        // Meanwhile the same dialog is opened for something else.
        Dialog.ShowUI<Sale>(Sale.Info0);
        // The first close takes away the Sale over Bag, the second Bag itself, which uncovers the
        // first Sale.
        Dialog.CloseUI();
        Frames();
        Dialog.CloseUI();

        Assert.Equal(2, filled.Count);
        Assert.Same(Dialog.GetBaseUI(Sale.Info0.Type), filled[1]);
    }

    [Fact]
    public void A_menu_that_lies_twice_on_the_way_back_shows_each_time_what_it_showed_there()
    {
        Dialog.ShowUI<City>(City.Info0);
        Bag.Show("coins");
        // Changes the tab after opening, so the way back has to restore the latest value and not
        // the "coins" from the start.
        Bag.Tab = "gems";
        Dialog.ShowUI<Sale>(Sale.Info0);
        Bag.Show("rings");
        Assert.Equal("rings", Bag.Filled);

        Dialog.CloseUI();
        Assert.Equal("gems", Bag.Filled);

        Bag.Show("rings");
        // The level is named by its dialog alone, with None for the menu. It is the Bag beneath
        // Sale, which showed "gems", not the one with "rings" on top.
        Dialog.BackToMainMenu(new UIStack(UIType.None, Sale.Info0.Type));
        Frames(2);
        Assert.Equal("gems", Bag.Filled);
    }

    [Fact]
    public void A_covered_menu_fills_itself_also_below_its_dialog()
    {
        // A menu refuses a callback that receives the screen, though a dialog takes one. Bag.Show
        // passes one without a parameter, which is accepted.
        Assert.Throws<ArgumentException>(() => Dialog.ShowUI<Bag>(Bag.Info0, _ => { }));

        Dialog.ShowUI<City>(City.Info0);
        Bag.Show("coins");
        Dialog.ShowUI<Sale>(Sale.Info0);
        // Throws away what the opening has logged.
        _ = Calls;
        Dialog.BackToMainMenu(new UIStack(UIType.None, Sale.Info0.Type));
        Frames(2);
        // Bag is filled before the dialog above it, although it is covered at once. StartsWith
        // leaves open what is logged after these four.
        Assert.StartsWith("Bag filled, Bag paused, Sale filled, Sale resumed", Calls);
    }

    [Fact]
    public void A_menu_takes_the_place_of_another_with_its_dialogs_and_closing_brings_them_back()
    {
        Dialog.ShowUI<City>(City.Info0);
        Dialog.ShowUI<Sale>(Sale.Info0);
        var bar = Dialog.GetBaseItem("Bar");
        Dialog.ShowUI<Bag>(Bag.Info0);
        Frames();
        Assert.Equal("0 Ground, 0 Bag, 0 Bar", Shown);
        // City and Sale are not paused when Bag replaces them; they are destroyed after Bag has
        // been filled.
        Assert.Equal("City filled, City paused, Sale filled, Bag filled, City gone, Sale gone", Calls);

        var back = "";
        // The event passes the level being left and the one returned to.
        Dialog.OnBack += (before, now) => back = $"{before.Menu} to {now.Dialog}";
        Dialog.CloseUI();
        Frames();
        Assert.Equal("0 Ground, 0 City, 0 Bar, 1 Veil, 1 Sale", Shown);
        Assert.Equal($"{Bag.Info0.Type} to {Sale.Info0.Type}", back);
        // The shared Bar is one object throughout, though the menus around it were destroyed and
        // rebuilt.
        Assert.Same(bar, Dialog.GetBaseItem("Bar"));
    }

    [Fact]
    public void A_dialog_closed_and_opened_in_one_frame_is_new()
    {
        Dialog.ShowUI<City>(City.Info0);
        Dialog.ShowUI<Sale>(Sale.Info0);
        var old = Dialog.GetBaseUI(Sale.Info0.Type);
        // No frame runs between closing and opening, so the old Sale still awaits its destruction
        // and must not be taken for the new one.
        Dialog.CloseUI();
        Dialog.ShowUI<Sale>(Sale.Info0);
        Frames(2);
        // A destroyed screen converts to false, though the reference itself is not null.
        Assert.False(old);
        Assert.True(Dialog.GetBaseUI<Sale>(Sale.Info0.Type));
        Assert.Equal("0 Ground, 0 City, 0 Bar, 1 Veil, 1 Sale", Shown);
    }

    [Fact]
    public void The_way_back_ends_at_the_first_menu()
    {
        Dialog.ShowUI<Bag>(Bag.Info0);
        Dialog.ShowUI<Sale>(Sale.Info0);
        Dialog.ShowUI<City>(City.Info0);
        // City has dropped Bag and Sale, so the close that follows has nothing to return to and
        // leaves City open.
        Assert.Single(Dialog.DialogStack);
        Dialog.CloseUI();
        Assert.Equal("0 Ground, 0 City, 0 Bar", Shown);

        Dialog.ShowUI<Bag>(Bag.Info0);
        // Guild takes Bag off the way back but leaves City at the bottom.
        Dialog.ShowUI<Guild>(Guild.Info0);
        Assert.True(Dialog.HasMenuType(City.Info0.Type, false));
        Assert.False(Dialog.HasMenuType(Bag.Info0.Type, false));
        Dialog.CloseUI();
        Assert.Equal(City.Info0.Type, Dialog.CurrentMenu);
    }

    [Fact]
    public void Going_back_finds_the_latest_level_that_is_alike()
    {
        Dialog.ShowUI<City>(City.Info0);
        Dialog.ShowUI<Guild>(Guild.Info0);
        var guild = Dialog.GetBaseUI(Guild.Info0.Type);
        Dialog.ShowUI<Sale>(Sale.Info0);
        Dialog.ShowUI<Bag>(Bag.Info0);
        // No Menu_Trial is on the stack, so the second target counts. It names Guild without a
        // dialog, so the Sale that lay over it is not shown.
        Dialog.UIBackTo(new UIStack(UIType.Menu_Trial), new UIStack(Guild.Info0.Type));
        Assert.Equal("0 Ground, 0 Guild", Shown);
        Assert.Same(guild, Dialog.GetBaseUI(Guild.Info0.Type));

        // With no level that matches, the way back ends at City, the first menu.
        Dialog.UIBackTo(new UIStack(UIType.Menu_Trial));
        Assert.Equal(City.Info0.Type, Dialog.CurrentMenu);
    }

    [Fact]
    public void After_a_battle_every_screen_is_made_anew()
    {
        Dialog.ShowUI<City>(City.Info0);
        Dialog.ShowUI<Bag>(Bag.Info0);
        Dialog.ShowUI<Sale>(Sale.Info0);
        Frames();
        var bar = Dialog.GetBaseItem("Bar");
        // This destroys even the shared Bar, which a plain change of menu keeps. Sale goes too,
        // because the target names Bag alone.
        Dialog.BackToMainMenu(new UIStack(Bag.Info0.Type));
        Frames(2);
        Assert.False(bar);
        Assert.Equal("0 Ground, 0 Bag, 0 Bar", Shown);
    }

    [Fact]
    public void Signing_out_leaves_nothing_but_the_city()
    {
        Dialog.ShowUI<City>(City.Info0);
        UI.Ins.ResetUI();
        Frames();
        Assert.Equal("", Shown);
        // The stack is not left without a level: one empty one remains.
        Assert.Equal((UIType.None, 1), (Dialog.CurrentMenu, Dialog.DialogStack.Count));
        Assert.False(UI.Ins.Inited);
        // City's object is still the first child under UI.Ins, though no layer shows it.
        Assert.Equal("City", UI.Ins.Place.Child(0).Object.Name);
    }

    [Fact]
    public void A_loading_page_leaves_what_the_next_one_shows_too()
    {
        UI.Load.ShowUI<Page>(new(UIType.Load_WaveFX, ["Ground", "First"]));
        UI.Load.ShowUI<Page>(new(UIType.Tip_LoginInTip, ["Ground", "Second"]));
        // The second page hides First but not Ground, since it names that part too.
        Assert.Equal((true, false, true), (IsShown("Ground"), IsShown("First"), IsShown("Second")));
        UI.Load.CloseUI();
        Assert.Equal((false, UIType.None), (IsShown("Ground"), UI.Load.CurrentLoad));

        static bool IsShown(string path) => UI.Load.GetBaseItem(path)!.Object.ActiveInTree;
    }

    [Fact]
    public void The_back_key_counts_when_it_is_let_go()
    {
        var heard = 0;
        UI.Input.OnBack += () => heard++;
        // Holding the key for two frames must not count; the release is heard, and once.
        Input.Feed(Key.Escape, true);
        Frames(2);
        Assert.Equal(0, heard);
        Input.Feed(Key.Escape, false);
        Frames(2);
        Assert.Equal(1, heard);
    }
}

/// <summary>
/// Needs nothing of its own: First.xml and Second.xml both name it as their root, which gives two
/// pages of one class.
/// </summary>
public sealed class Page : LoadUI;
