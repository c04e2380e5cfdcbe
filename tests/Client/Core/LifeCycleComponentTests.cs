/*
 * Checks components that act when their object wakes, is shown, is hidden or is destroyed, along
 * with some that work over time. Each test builds its own objects, and Seconds and Frames move the
 * game's time on, so nothing waits in real time. Hiding and showing are done through Active, often
 * twice, to prove that a component starts afresh.
 */
using GameClient;
using QarnUtility;
using Tz4;

namespace Tests;

public class LifeCycleComponentTests : GameTest
{
    sealed class Hub : Singleton<Hub>;

    [Fact]
    public void The_end_of_an_older_one_leaves_the_newer()
    {
        var older = new SceneObject().Add<Hub>();
        var newer = new SceneObject().Add<Hub>();
        // The older one must not clear Ins on its way out, since Ins already points to the newer.
        older.Object.DestroyNow();
        Assert.Same(newer, Hub.Ins);

        newer.Object.DestroyNow();
        Assert.Null(Hub.Ins);
    }

    [Fact]
    public void Each_showing_lasts_its_time()
    {
        var hint = new SceneObject();
        hint.Add<DisableAfterTime>().Time = .5f;
        // .4 seconds is short of the .5 set and .6 is past it. The second round fails if the time
        // is not counted from zero again.
        for (var showing = 0; showing < 2; showing++)
        {
            hint.Active = true;
            Seconds(.4f);
            Assert.True(hint.Active);
            Seconds(.2f);
            Assert.False(hint.Active);
        }
    }

    [Fact]
    public void Others_wait_after_each_showing()
    {
        var o = new SceneObject();
        var late = o.Add<Memo>();
        var delay = o.Add<ComponentDelay>();
        delay.DelayTime = .5f;
        delay.ComNeedDelay.Add(late);
        for (var showing = 0; showing < 2; showing++)
        {
            o.Active = true;
            Seconds(.4f);
            // On the second showing the component has to be switched off again, though it was left
            // on at the end of the first.
            Assert.False(late.Active);
            Seconds(.2f);
            Assert.True(late.Active);
            o.Active = false;
        }
    }

    [Fact]
    public void Lasting_objects_are_made_once()
    {
        var (a, b) = (new SceneObject("a"), new SceneObject("b"));
        Load(a);
        var made = Load(a, b);

        Assert.Empty(made.Place.Children);
        // One is the prefab itself and the other its lasting copy; a second copy from the second
        // loading would make three.
        Assert.Equal(2, Scenes.Roots.Count(root => root.Object.Name == "a"));
        Assert.True(Scenes.Roots.Last(root => root.Object.Name == "a").Object.SurvivesScenes);

        static SceneObject Load(params List<SceneObject> prefabs)
        {
            // Made inactive so that waking comes only after Prefabs is filled.
            var o = new SceneObject { Active = false };
            o.Add<LoadPrefabDontDestroyOnAwake>().Prefabs = prefabs;
            o.Active = true;
            return o;
        }
    }

    [Fact]
    public void Hiding_puts_back()
    {
        var o = new SceneObject { Place = { LocalPosition = new(1, 2, 3) } };
        // The position at this moment is the one that hiding restores.
        o.Add<ResetTransform>();
        o.Place.LocalPosition = new(5, 5, 5);
        o.Active = false;

        Assert.Equal(new Vector3(1, 2, 3), o.Place.LocalPosition);
    }

    [Fact]
    public void Some_go_as_soon_as_they_wake()
    {
        var o = new SceneObject();
        o.Add<DestroyOnAwake>();
        // A destroyed object counts as false, though the variable still holds it. The frames that
        // follow must pass without trouble.
        Assert.False(o);
        Frames();
    }

    [Fact]
    public void Scene_sounds_fade_within_a_second()
    {
        var o = new SceneObject();
        var sound = o.Add<SoundSource>();
        o.Add<SceneAudioController>();
        Frames();
        SceneAudioController.FadeOutAll();
        Seconds(.45f);
        Assert.Equal(.5f, sound.Volume, 1e-3);
        // Runs well past the end of the fade, to see that the volume stays at zero.
        Seconds(1);
        Assert.Equal(0, sound.Volume, 1e-3);
    }

    [Fact]
    public void A_camera_sees_some_layers_less_far()
    {
        var camera = new SceneObject().Add<Camera>();
        camera.Object.Add<CameraLayerCull>().LayerCull = [new() { Layer = 8, Distance = 50 }];
        Frames();

        Assert.Equal(50, camera.LayerDistances[8]);
        // The sum shows that the other layers were left at zero.
        Assert.Equal(50, camera.LayerDistances.Sum());
    }

    [Fact]
    public void The_frame_rate_on_a_label()
    {
        var label = SceneObject.NewRect().Add<Text>();
        label.Object.Add<ShowFPSOnPlaxoCanvas>().text = label;
        Frames(4, .2f);
        Assert.Equal(("fps:5.00", Color.Red), (label.Value, label.Color));
        // 40 frames of .05 seconds give 20. An average over all 44 frames in 2.8 seconds would
        // show about 15.7, so the older, slower frames must no longer count.
        Frames(40, .05f);
        Assert.Equal(("fps:20.00", Color.Yellow), (label.Value, label.Color));
    }
}
