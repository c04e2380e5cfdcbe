/*
 * Checks what SceneObject.Clone carries over. Board holds one member of nearly every kind a
 * component may have, the first test fills them and compares the copy's with the template's, and
 * the second looks at placement and at the calls a copy gets. References into the copied branch
 * must lead to the copy's own parts, while those to things outside stay as they are. Calls are
 * recorded by Probe, whose static record the constructor empties before each test.
 */
namespace Tests.Objects;

public class CloneTests : GameTest
{
    public CloneTests() => Probe.Forget();

    public class Wave
    {
        public int Count;
        public SceneObject? Leader;
        public List<Wave> Next = [];
    }

    /// <summary>
    /// A value type that carries a reference, so the copier has to look inside structs to redirect
    /// it.
    /// </summary>
    public record struct Slot(string Name, Component? Part);

    public class Board : Component
    {
        public int Number;
        public string Title = "";
        public Vector3 Spot;
        public bool Quiet { get; set; }
        /// <summary>
        /// The setter leaves a mark, which shows whether a copy was filled through it or past it.
        /// </summary>
        public float Loud { get => loud; set { loud = value; LoudWasSet = true; } }
        float loud;
        public bool LoudWasSet { get; private set; }

        public SceneObject? Child, Outside;
        public Board? Other;
        public IPart? Part;
        public object? Anything;
        public Component[] Parts = [];
        public List<SceneObject> Objects { get; } = [];
        public List<int>? Numbers;
        public Slot Slot;
        public Wave? Wave;
        public Curve Curve { get; set; } = new();

        public readonly Event Clicked = new();
        public Event<int>? Chosen;
        public int Clicks, Choice;
        public void Click() => Clicks++;
        public void Choose(int number) => Choice = number;

        public Action? Code;
        public Dictionary<int, int> Map = [];
        public Uri? Foreign;
        /// <summary>
        /// Private, so a copy starts it at 0 again.
        /// </summary>
        int secret;
        public int Secret() => secret++;
    }

    public interface IPart;

    public class Part : Component, IPart;

    [Fact]
    public void A_copy_has_what_a_template_may_set_and_refers_to_itself()
    {
        // Wave is a plain class and is registered with the copier before the cloning, for its
        // fields and nested waves to be copied too.
        RecordCopier.Add(typeof(Wave));
        // The child lies in the branch that is cloned and outside does not, which decides below
        // whether a reference is redirected.
        SceneObject root = new("root") { Layer = 3, Tag = "enemy" }, child = new("child", root.Place), outside = new("outside");
        child.Active = false;
        root.Place.LocalAngles = new(0, 0, 90);
        child.Place.LocalPosition = new(1, 2, 3);
        var board = root.Add<Board>();
        var part = child.Add<Part>();
        part.Active = false;
        board.Number = 7;
        board.Title = "晓钟录";
        board.Spot = new(1, 2, 3);
        board.Quiet = true;
        board.Loud = 5;
        board.Child = child;
        board.Outside = outside;
        board.Other = board;
        board.Part = part;
        board.Anything = part;
        board.Parts = [part, board, outside.Place];
        board.Objects.AddRange([child, root]);
        board.Numbers = [1, 2];
        board.Slot = new("slot", part);
        board.Wave = new() { Count = 2, Leader = child, Next = [new() { Leader = root }] };
        board.Curve.Keys.Add(new(0, 1));
        board.Chosen = new();
        // A stored call names its target and method as data, so a copy can point it at its own
        // Board. The lambda added below is code bound to the first board and is not taken along.
        board.Clicked.Add(new StoredCall(board, typeof(Board).GetMethod("Click")!, [], false));
        board.Chosen.Add(new StoredCall(board, typeof(Board).GetMethod("Choose")!, [], true));
        board.Clicked.Add(() => board.Number++);
        board.Code = () => { };
        board.Map[1] = 1;
        board.Foreign = new("http://a.b");
        // Raises the template's secret to 1, so that the 0 read from the copy proves it was not
        // copied.
        board.Secret();

        var copy = root.Clone();
        var its = copy.Get<Board>()!;
        var itsChild = copy.Child("child")!;
        var itsPart = itsChild.Get<Part>()!;

        Assert.Equal(("root", 3, "enemy", new Vector3(0, 0, 90)), (copy.Name, copy.Layer, copy.Tag, copy.Place.LocalAngles));
        Assert.Equal((false, false, new Vector3(1, 2, 3)), (itsChild.Active, itsPart.Active, itsChild.Place.LocalPosition));
        // Loud arrives as 5 although LoudWasSet is false: the value was copied without running the
        // setter, and the mark itself was not copied.
        Assert.Equal((7, "晓钟录", true, 5f, false), (its.Number, its.Title, its.Quiet, its.Loud, its.LoudWasSet));
        Assert.Same(itsChild, its.Child);
        Assert.Same(outside, its.Outside);
        Assert.Same(its, its.Other);
        Assert.Same(itsPart, its.Part);
        Assert.Same(itsPart, its.Anything);
        Assert.Equal<Component>([itsPart, its, outside.Place], its.Parts);
        Assert.Equal([itsChild, copy], its.Objects);
        Assert.Equal([1, 2], its.Numbers);
        // Equal content in a list of its own, so later changes to one do not reach the other.
        Assert.NotSame(board.Numbers, its.Numbers);
        Assert.Equal(new("slot", itsPart), its.Slot);
        Assert.Equal(2, its.Wave!.Count);
        Assert.Same(itsChild, its.Wave.Leader);
        Assert.Same(copy, its.Wave.Next[0].Leader);
        Assert.Equal(1, its.Curve.At(0));
        Assert.NotSame(board.Curve, its.Curve);

        its.Clicked.Raise();
        its.Chosen!.Raise(4);
        // Raise(4) reaches Choose with the raised value. Number stays 7 on both sides, since the
        // lambda that would have counted it up is not in the copy's event.
        Assert.Equal((1, 4, 7), (its.Clicks, its.Choice, its.Number));
        Assert.Equal((0, 0, 7), (board.Clicks, board.Choice, board.Number));

        Assert.Null(its.Code);
        Assert.Empty(its.Map);
        Assert.Null(its.Foreign);
        Assert.Equal(0, its.Secret());
    }

    [Fact]
    public void A_copy_under_a_parent_keeps_its_local_values_and_one_without_wakes_before_it_gets_one()
    {
        var parent = new SceneObject("parent");
        parent.Place.Position = new(10, 0, 0);
        var template = SceneObject.NewTemplate("template", false);
        template.Place.LocalPosition = new(1, 0, 0);
        template.Add<Probe>();
        Frames(2);
        // A template gets no calls, however many frames pass.
        Assert.Equal("", Probe.Calls);

        // The local place (1, 0, 0) is kept under the parent at x 10, which gives 11.
        Assert.Equal(new Vector3(11, 0, 0), template.Clone(parent.Place).Place.Position);
        Assert.Equal("template.created template.enabled", Probe.Calls);
        var free = template.Clone(new Vector3(5, 0, 0), Quaternion.FromAngles(0, 90, 0));
        Assert.False(free.IsTemplate);
        // Setting the parent afterwards keeps the place and angles in the world and wakes nothing
        // again: the record below holds one creation only.
        free.Place.Parent = parent.Place;
        Assert.Equal((new Vector3(5, 0, 0), new Vector3(0, 90, 0)), (free.Place.Position, free.Place.Angles));
        Assert.Equal("template", free.Name);
        Assert.Equal("template.created template.enabled", Probe.Calls);
    }
}
