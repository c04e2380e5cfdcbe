/*
 * Drives the city's scrolling background with a fed pointer and records the houses that are
 * entered. The constructor opens the main menu, puts the city at its middle and hangs a recorder
 * on each house. Drag leaves the finger down, so a gesture ends only with Release. Positions run
 * up to 1 at the edge, and places on the screen are worked out anew for each gesture, since the
 * city moves.
 */
using GameUI;

namespace Tests;

public class CityTests : ClientTest
{
    readonly List<string> entered = [];

    sealed class Closing : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent e) => Object.Destroy();
    }

    public CityTests()
    {
        UI.Dialog.DialogStack.Push(new(UIType.Dialog_MainMenu_Main));
        Frames(2);
        City.SetPosition(.5f, instant: true);
        City.IsTweenPlayed = true;

        // Nobody is signed in, so the houses must not open their screens.
        foreach (var entry in City.Object.GetAllBelow<FunctionName>())
            entry.Object.Remove(entry);
        Frames();
        foreach (var house in City.Object.GetAllBelow<BackGroundRayCast>())
            house.OnRayCast.Add(() => entered.Add(house.Object.Name));
    }

    static BackGroundMovement City => BackGroundMovement.instance!;
    static Place House(string name) => City.MenuLists.Find(house => house.Object.Name == name)!;

    static Vector2 OnScreen(string house)
    {
        var at = City.BgCamera.WorldToScreen(House(house).Position);
        return new(at.X, at.Y);
    }

    /// <summary>
    /// Feeds frames + 1 points, the first at the start itself: -60 in 4 frames gives 0, -15, -30,
    /// -45 and -60. At least one frame is needed, as 0 would divide 0 by 0 and feed NaN.
    /// </summary>
    static void Drag(Vector2 from, float by, int frames)
    {
        for (var i = 0; i <= frames; i++)
        {
            Input.Feed(from + new Vector2(by * i / frames, 0), true);
            Frames();
        }
    }

    static void Release()
    {
        Input.Feed(Input.Pointer, false);
        Frames();
    }

    [Fact]
    public void A_tap_enters_the_house_where_it_began_and_a_drag_none()
    {
        // One pixel of movement still counts as a tap.
        Drag(OnScreen("Maze"), 1, 1);
        Release();
        Drag(OnScreen("Altar"), -60, 4);
        Release();
        Drag(OnScreen("Altar"), 0, 1);
        // The finger went down on the house but leaves it upwards, so letting go must not enter
        // it.
        Input.Feed(Input.Pointer + new Vector2(0, 300), true);
        Frames();
        Release();
        Assert.Equal(["Maze"], entered);
    }

    [Fact]
    public void A_double_click_that_closes_a_screen_enters_no_house_behind_it()
    {
        var screen = SceneObject.NewRect("screen");
        screen.Add<Canvas>();
        var button = SceneObject.NewRect("close", screen.Place);
        // Covers the whole screen, so the first tap hits the button and not the house behind it.
        button.Rect!.Size = new(1080, 1920);
        button.Add<Image>();
        button.Add<Closing>();
        Frames();
        Tap();
        // A destroyed object counts as false.
        Assert.False(button);
        // The second half of the double click finds the screen gone and the house bare, and must
        // still be ignored. After 30 frames the same tap counts.
        Tap();
        Assert.Empty(entered);
        Frames(30);
        Tap();
        Assert.Equal(["Maze"], entered);

        static void Tap()
        {
            Drag(OnScreen("Maze"), 0, 1);
            Release();
        }
    }

    [Fact]
    public void The_city_follows_the_finger_glides_on_and_stops_at_its_edges()
    {
        Drag(new(800, 1500), -92, 10); // The way is 920 pixels long.
        // 92 of 920 pixels are a tenth of the way, so .5 becomes .6; dragging left moves the city
        // onward.
        Assert.Equal(.6f, City.Position, .001f);
        Release();
        Assert.True(City.Position > .6f);
        Drag(new(1000, 1500), -900, 3);
        Release();
        Seconds(2);
        // 900 pixels more would pass the end, so the position must stop at exactly 1, even after
        // two seconds of gliding.
        Assert.Equal((1, 0), (City.Position, entered.Count));
    }

    [Fact]
    public void A_covered_city_stands_still_and_forgets_the_finger()
    {
        Drag(OnScreen("Altar"), 0, 1);
        UI.Dialog.CurrentStack.Dialog = UIType.Dialog_CommonRule;
        Frames();
        Assert.Equal((true, false), (City.menuBG.Active, City.Layers[0].Layer.Object.Active));
        // The finger lifts while the city is covered, so the city gets no chance to see the end of
        // this press.
        Release();
        UI.Dialog.CurrentStack.DialogList.Clear();
        Frames();
        // The pointer is far from where it was pressed. Had the city kept the old press, it would
        // now jump away from .5 or enter a house.
        Input.Feed(new Vector2(10, 10), false);
        Frames(10);
        Assert.Equal((false, .5f, 0), (City.menuBG.Active, City.Position, entered.Count));
    }

    [Fact]
    public void A_house_is_brought_to_the_middle_and_all_who_wait_are_told()
    {
        var arrived = 0;
        City.SetPositionByTarget(House("Guild"), false, () => arrived++);
        // The second call changes the goal while the first is still under way. Both callbacks must
        // run, though the city only comes to rest at the Arena.
        Assert.True(City.SetPositionByTarget(House("Arena"), false, () => arrived++) > 0);
        Seconds(1);
        Assert.Equal(2, arrived);
        // Half of the screen's 1080 pixels, with one pixel of tolerance.
        Assert.Equal(540, OnScreen("Arena").X, 1f);
    }
}
