/*
 * Checks the order in which a scene change destroys, creates and starts objects, and that a failed
 * load leaves the old ones alone. SceneWitness components write their lifecycle calls to the
 * shared static list notes, which the first test clears once One is running, so that the change to
 * Two is compared by itself.
 */
namespace Tests;

public class ScenesTests : ContentTest
{
    static readonly List<string> notes = [];

    public class SceneWitness : Component
    {
        public string Label = "";
        protected internal override void OnCreated() => notes.Add($"{Label} created");
        protected internal override void OnEnabled() => notes.Add($"{Label} enabled");
        protected internal override void OnStarted() => notes.Add($"{Label} started");
        protected internal override void OnDestroyed() => notes.Add($"{Label} destroyed");
    }

    [Fact]
    public void Old_objects_go_before_new_ones_come()
    {
        Write("scenes/One.xml", "<Object><SceneWitness label='a'/><SceneWitness name='stays' label='b'/></Object>");
        Write("scenes/Two.xml", "<SceneWitness label='c'/>");
        Scenes.Loaded += name => notes.Add($"loaded {name}");
        Scenes.Load("One");
        Frames();
        Scenes.FindObject("stays")!.SurvivesScenes = true;
        notes.Clear();

        var loading = Scenes.LoadInBackground("Two");
        // The call itself must not touch a single object; the change waits for the next frame.
        Assert.Empty(notes);
        Frames();
        Assert.Equal(["a destroyed", "c created", "c enabled", "loaded Two", "c started"], notes);
        Assert.Equal("Two", Scenes.Current);
        Assert.Equal("Two", loading.Result!.Name);
        Assert.True(Scenes.FindObject("stays"));
    }

    [Fact]
    public void A_missing_scene_changes_nothing()
    {
        var o = new SceneObject("old");
        Scenes.Load("Nowhere");
        Frames();
        Assert.Contains("Nowhere", TakeError());
        // A SceneObject converts to true while it lives and to false once destroyed.
        Assert.True(o);
        Scenes.Load("");
        Frames();
        Assert.False(o);
    }
}
