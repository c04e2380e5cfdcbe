/*
 * Checks how objects and components are searched for, sent messages, put on layers and preceded by
 * start functions. The constructor builds the same tree for each test: a holds b and d, and b,
 * which is inactive, holds c. Both c and d bear the name "c", so a search shows by its result
 * whether it entered the inactive branch.
 */
namespace Tests.Objects;

public class SceneObjectTests : GameTest
{
    interface IMark;

    class Mark : Component, IMark
    {
        public string Heard = "";
        void Hear() => Heard += "-";
        void Hear(string what) => Heard += what;
        void Count(int number) => Heard += number;
    }

    sealed class DeepMark : Mark;

    readonly SceneObject a = new("a"), b, c, d;

    public SceneObjectTests()
    {
        b = new("b", a.Place) { Active = false };
        c = new("c", b.Place);
        d = new("c", a.Place);
        c.Add<DeepMark>();
        d.Add<Mark>();
    }

    [Fact]
    public void Components_are_found_on_above_and_below_by_class_and_interface()
    {
        Assert.Same(d.Get<Mark>(), a.GetBelow<IMark>());
        // With hidden objects included, c's component comes first, because b precedes d among a's
        // children.
        Assert.Same(c.Get<Mark>(), a.GetBelow<IMark>(hidden: true));
        Assert.Same(c.Get<Mark>(), a.GetBelow(typeof(DeepMark), hidden: true));
        Assert.Null(a.GetBelow<DeepMark>());
        Assert.Equal([c.Get<Mark>()!, d.Get<Mark>()!], a.GetAllBelow<Mark>(hidden: true));
        Assert.Single(a.GetAllBelow(typeof(IMark)));
        var mark = a.Add<Mark>();
        // The search upwards starts from an inactive object and still finds the active one above
        // it.
        Assert.Same(mark, b.GetAbove<IMark>());
        Assert.Same(mark, a.GetBelow<Mark>());
        Assert.Same(mark, Scenes.Find<Mark>());
        Assert.Equal([mark, d.Get<Mark>()!], Scenes.FindAll<Mark>());
        Assert.Null(Scenes.Find(typeof(DeepMark)));
    }

    [Fact]
    public void Objects_are_found_by_path_name_and_tag()
    {
        Assert.Same(c, a.Child("b/c"));
        // Child looks one level down for each part of the path, so this is d and not the deeper c.
        Assert.Same(d, a.Child("c"));
        Assert.Null(a.Child("b/d"));
        Assert.Same(d, a.Below("c"));
        Assert.Same(d, Scenes.FindObject("c"));
        Assert.Same(d, Scenes.FindObject("a/c"));
        Assert.Null(Scenes.FindObject("b"));
        // The tag reaches a itself and the hidden objects too, yet the search below returns just
        // the active a and d.
        a.SetTagBelow("enemy");
        Assert.Equal([a, d], Scenes.FindAllTagged("enemy"));
        Assert.Same(a, Scenes.FindTagged("enemy"));
        Assert.Null(Scenes.FindTagged("wall"));
    }

    [Fact]
    public void Messages_reach_every_component_that_has_the_method()
    {
        // Hear and Count are private to the base class Mark. An ordinary reflection lookup on
        // DeepMark would not return them, so the sender has to search base classes as well.
        var mark = d.Add<DeepMark>();
        d.Send("Hear", "x");
        d.Send("Hear");
        d.Send("Count", 3);
        d.Send("Nothing");
        Scenes.Send("c", "Count", 4);
        Scenes.Send("nobody", "Count", 4);
        Assert.Equal(("x-34", "x-34"), (mark.Heard, d.Get<Mark>()!.Heard));
        d.Send("Count", "no number");
        // Both components reject the text, leaving one error each: the first failure must not keep
        // the message from the second.
        Assert.Contains("String", TakeError());
        Assert.Contains("String", TakeError());
    }

    [Fact]
    public void Layers_have_names_and_masks()
    {
        Layers.Define(13, "13_MenuBGScene");
        a.SetLayerBelow(Layers.Number("13_MenuBGScene"));
        Assert.Equal(13, c.Layer);
        // An unknown name adds no bit. Shifting by its number, -1, would set bit 31 in C#.
        Assert.Equal(1 << 13, Layers.Mask("13_MenuBGScene", "unknown"));
        Assert.Equal(-1, Layers.Number("unknown"));
    }

    static int started;

    [BeforeFirstScene]
    static void Start() => started++;

    [Fact]
    public void Start_functions_run_once_before_the_first_object()
    {
        // The constructor has already created objects, so Reset is needed to make the start
        // functions due again before the count is cleared.
        GameLoop.Reset();
        started = 0;
        _ = new SceneObject();
        _ = new SceneObject();
        Assert.Equal(1, started);
    }
}
