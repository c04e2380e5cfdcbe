/*
 * Drives the immediate-mode overlay with simulated pointer input. Each test gives the panel a
 * drawing function, which runs anew in each overlay call and notes the buttons that answered.
 * Click and Drag feed pointer states and run frames between them, so a press and its release fall
 * into different frames.
 */
namespace Tests;

public class OverlayTests : GameTest
{
    readonly Panel panel;
    readonly List<string> clicks = [];

    public OverlayTests() => panel = new SceneObject("panel").Add<Panel>();

    [Fact]
    public void A_button_answers_once_when_pressed_and_released_on_it()
    {
        panel.Draws = () =>
        {
            // Moved by 100 and doubled, the button covers X 120 to 220 and Y 20 to 60 on screen.
            // The point (125, 25) is therefore inside and (115, 25) just left of it.
            Overlay.Matrix = Matrix.Of(new(100, 0), Quaternion.Identity, new(2, 2, 1));
            if (Overlay.Button(new Rect(10, 10, 50, 20), "go"))
                clicks.Add("go");
        };
        Click(new(125, 25));
        Assert.Equal(["go"], clicks);
        Drag(new(300, 300), new(125, 25));
        Drag(new(125, 25), new(300, 300));
        Click(new(115, 25));
        Assert.Equal(["go"], clicks);
    }

    [Fact]
    public void Flexible_space_pushes_the_rest_to_the_end()
    {
        panel.Draws = () =>
        {
            Overlay.BeginArea(new(0, 0, 400, 1000));
            Overlay.BeginRow();
            Overlay.Space();
            if (Overlay.Button("right"))
                clicks.Add("right");
            Overlay.EndRow();
            Overlay.Space();
            if (Overlay.Button("bottom"))
                clicks.Add("bottom");
            Overlay.EndArea();
        };
        Frames(2);
        // The row's space pushes its button to the right edge at 400 and the column's space pushes
        // the other down to 1000. The clicks at (1, 1) and (1, 935) land on the spaces and must do
        // nothing.
        Click(new(399, 1));
        Click(new(1, 1));
        Click(new(1, 999));
        Click(new(1, 935));
        Assert.Equal(["right", "bottom"], clicks);
    }

    [Fact]
    public void Windows_are_dragged_by_their_strip_and_hide_what_lies_below()
    {
        Rect lower = new(100, 100, 300, 300), upper = new(200, 100, 300, 300);
        var modal = false;
        panel.Draws = () =>
        {
            // A drag shows up just in the returned rectangle, so it has to be stored and passed in
            // again.
            lower = Overlay.Window(1, lower, Content, "one", modal);
            upper = Overlay.Window(2, upper, Content, "two");
        };
        void Content(int id)
        {
            Overlay.DragStrip(new(0, 0, 300, 20));
            if (Overlay.Button(new Rect(0, 50, 300, 100), "in"))
                clicks.Add($"in {id}");
        }
        Frames();
        // The point lies on the buttons of both windows, and the later one wins. The next point
        // lies on the lower window alone.
        Click(new(250, 200));
        Click(new(150, 200));
        Assert.Equal(["in 2", "in 1"], clicks);

        Drag(new(250, 110), new(650, 410));
        Assert.Equal((new Rect(100, 100, 300, 300), new Rect(600, 400, 300, 300)), (lower, upper));
        // This starts 250 below the window's top, outside the strip of 20, so the window must
        // stay.
        Drag(new(650, 650), new(0, 0));
        Assert.Equal(600, upper.X);

        modal = true;
        Frames();
        clicks.Clear();
        // The point is on window 2's button, but a modal window 1 keeps the press from it.
        Click(new(650, 500));
        Click(new(150, 200));
        Assert.Equal(["in 1"], clicks);
    }

    void Click(Vector2 at) => Drag(at, at);

    /// <summary>Points count from the upper left, as the overlay's do.</summary>
    static void Drag(Vector2 from, Vector2 to)
    {
        // Hover, press, move while held, release: each state gets its own frame.
        foreach (var (point, held) in (ReadOnlySpan<(Vector2, bool)>)[(from, false), (from, true), (to, true), (to, false)])
        {
            // Input counts Y from the bottom, the overlay from the top.
            Input.Feed(new Vector2(point.X, App.Height - point.Y), held);
            Frames();
        }
        Frames();
    }

    sealed class Panel : Component
    {
        public Action Draws = () => { };
        protected internal override void OnOverlay() => Draws();
    }
}
