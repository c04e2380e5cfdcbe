/*
 * Runs animated components through simulated time and checks where they come to rest. Each test
 * builds its objects, sets their fields, then lets Frames or Seconds pass before it looks, because
 * the components move only as time goes on. Several tests also look in the middle of a movement or
 * switch an object off, since an interrupted animation has to leave things as it found them. The
 * material test reads the static matDictionary, which its users share.
 */
using Game;
using GameUI;

namespace Tests;

public class MotionTests : GameTest
{
    static T Make<T>(Place? parent = null) where T : Component => SceneObject.NewRect("widget", parent).Add<T>();

    [Fact]
    public void A_ring_comes_to_rest_with_the_chosen_item_in_front()
    {
        var ring = new SceneObject("ring").Place;
        var controller = new SceneObject("carousel").Add<RotateController>();
        controller.center = ring;
        var items = new List<RotateItem>();
        foreach (var at in (Vector3[])[new(0, 0, -1), new(1, 0), new(0, 0, 1), new(-1, 0)])
        {
            var item = new SceneObject("item", ring).Add<RotateItem>();
            (item.Place.LocalPosition, item.Center) = (at, ring);
            // Init comes after the place and the centre are set, because the angle checked below
            // depends on both.
            item.Init();
            items.Add(item);
        }
        for (var i = 0; i < items.Count; i++)
            items[i].nextItem = items[(i + 1) % items.Count];
        // The front is at z = -1. Each angle is the turn that brings its item there, so the item
        // at x = 1 needs 90 degrees.
        Assert.Equal([0, 90, 180, 270], items.Select(item => MathF.Round(item.frontRot.Y)));

        controller.ShowNext(right: true);
        Seconds(1);
        Assert.Same(items[1], controller.Front);
        Assert.Equal(-1, items[1].Place.Position.Z, 4);

        controller.OnMove(new(-60, 0)); // Not far enough to bring the next one to the front, then far enough.
        controller.OnButton(false);
        // Front names the chosen item as soon as the button is let go; the ring itself takes until
        // the next check to get there.
        Assert.Same(items[2], controller.Front);
        Seconds(1);
        Assert.Equal(-1, items[2].Place.Position.Z, 4);
        items.ForEach(item => item.Reset());
        Assert.Null(RotateController.GetFrontItem(0));
    }

    [Fact]
    public void Panels_move_apart_and_back_again()
    {
        var motion = new SceneObject("motion").Add<TweenMoveSmooth>();
        (motion.go1, motion.go2) = (SceneObject.NewRect("left"), SceneObject.NewRect("right"));
        (motion.moveOffset, motion.speedFactor) = (new(100, 0), .1f);
        var told = "";
        motion.OnDone = step => told += $"{step} at {motion.AnchoredPosGo1.X:f0} {motion.AnchoredPosGo2.X:f0}, ";
        motion.IsPlay = true;
        Seconds(4);
        // The first panel moves against the offset and the second along it. A tiny negative rest
        // is printed as "-0", hence the replacement; "-100" is not touched by it.
        Assert.Equal("1 at -100 100, 2 at 0 0, ", told.Replace("-0", "0"));
        Assert.False(motion.IsPlay);
    }

    [Fact]
    public void The_nearest_child_moves_to_the_middle_of_its_view()
    {
        var view = Make<ScrollView>();
        var content = SceneObject.NewRect("content", view.Place).Place;
        foreach (var x in (float[])[-300, 40, 500])
            SceneObject.NewRect("child", content).Place.LocalPosition = new(x, 0);
        var centring = view.Object.Add<ScrollCenterOnChild>();
        (centring.rect, centring.targetMove, centring.dragTime) = (view, content, .5f);
        var ended = 0;
        centring.OnCenterChildEndAction = () => ended++;
        centring.ReCenterChild();
        Seconds(.6f);
        // The child at 40 is nearest to the middle, so the content moves by -40. The wait of .6
        // seconds outlasts dragTime, and the end must be told exactly once.
        Assert.Equal((-40, 1), (MathF.Round(content.LocalPosition.X, 3), ended));
    }

    [Fact]
    public void A_panel_shrinks_away_and_has_its_size_again_when_shown()
    {
        var panel = SceneObject.NewRect("panel");
        // The panel is switched off while it is put together, so that the effect starts with its
        // type already set when the panel is shown.
        panel.Active = false;
        panel.Add<Group>();
        var effect = panel.Add<UIEffectCommon>();
        effect.uiEffectType = UIEffectCommon.UIEffectType.AlphaAndScale;
        panel.Active = true;
        Assert.Equal((.5f, 0), (panel.Place.LocalScale.X, panel.Get<Group>()!.Alpha));
        Seconds(1);
        effect.PlayCloseAnimation();
        Frames(2);
        Assert.InRange(panel.Place.LocalScale.X, .5f, .99f);
        Seconds(1);
        Assert.False(panel.Active);
        // The size is restored after the closing animation has shrunk it; otherwise the next
        // showing would begin from a shrunken panel.
        Assert.Equal(1, panel.Place.LocalScale.X);
    }

    [Fact]
    public void What_shakes_comes_back_to_its_place()
    {
        var shaken = SceneObject.NewRect("shaken");
        shaken.Rect!.AnchoredPosition = new(7, 8);
        var shake = new SceneObject("shake").Add<UIShakeEffect>();
        shake.shakeItem = shaken.Rect;
        Seconds(.5f);
        // Switching off in mid-shake has to restore the place each time. Three rounds would show a
        // drift if a shaken position were ever taken for the resting one.
        for (var i = 0; i < 3; i++)
        {
            shake.Object.Active = false;
            Assert.Equal(new(7, 8), shaken.Rect.AnchoredPosition);
            shake.Object.Active = true;
            Frames(5);
        }
        Seconds(1.1f);
        Assert.Equal(new(7, 8), shaken.Rect.AnchoredPosition);
    }

    [Fact]
    public void An_effect_lies_just_above_its_canvas_and_fades_with_its_widget()
    {
        var canvas = Make<Canvas>();
        (canvas.OwnOrder, canvas.Order, canvas.Object.Layer) = (true, 200, 5);
        var group = Make<Group>(canvas.Place);
        var loader = Make<UIEffect_Button_Load>(group.Place);
        var button = loader.Object.Rect!;
        button.Size = new(300, 80);
        var template = SceneObject.NewTemplate("light", false);
        var set = template.Add<UIEffect_Button_Set>();
        // Corners are given in halves of the button's size: (1, -1) on a button of 300 by 80 is
        // (150, -40).
        var light = new SceneObject("runner", template.Place).Add<MoveByPolygon>();
        (light.Polygon, light.TotalTime) = ([new(-1, 1), new(1, 1), new(1, -1), new(-1, -1)], 2);
        light.Object.Add<Particles>();
        set.moves.Add(light);
        set.particles.Add(light.Object.Get<Particles>()!);
        (loader.effectTemplate, loader.widButton, loader.renderDepth, loader.isCheckActive) = (template, button, 3010, true);
        Frames();
        var particles = Assert.Single(loader.renderers);
        Assert.Equal((201, 5, 3010), (particles.SortingOrder, particles.Object.Layer, particles.SharedMaterials[0].Queue));

        var runner = particles.Place;
        Frames(60); // Half a lap: along the top and down the right side.
        // A lap of 760 pixels in 120 frames is about 6 pixels a frame, so the tolerance of 15
        // allows for about two frames.
        Assert.True(Vector3.Distance(new(150, -40), runner.LocalPosition) < 15, runner.LocalPosition.ToString());
        group.Alpha = 0;
        Frames();
        Assert.False(loader.goEffect!.Active);
        // Even an almost invisible group brings the effect back; only an alpha of 0 had switched
        // it off.
        group.Alpha = .01f;
        Frames();
        Assert.True(loader.goEffect.Active);
    }

    [Fact]
    public void Materials_of_one_name_and_place_are_shared_until_nobody_needs_them()
    {
        static CommonRenderQ Use(int queue)
        {
            var user = new SceneObject("user").Add<CommonRenderQ>();
            user.renderQ = queue;
            // Each user brings a new material of its own, so any sharing found below comes from
            // CommonRenderQ.
            user.Object.Add<MeshRenderer>().SharedMaterials = [new(Material.Find("UI/Default")!) { Name = "shared" }];
            Frames(2);
            return user;
        }

        CommonRenderQ first = Use(3005), second = Use(3005), other = Use(3006);
        Assert.Same(first.mats[0], second.mats[0]);
        Assert.NotSame(first.mats[0], other.mats[0]);
        Assert.Equal(3006, other.mats[0].Queue);
        first.Active = false;
        // Entries are kept by name and then by queue, with a count of users. It falls from 2 to 1
        // here, and the entry goes when nobody is left.
        Assert.Equal(1, CommonRenderQ.matDictionary["shared"][3005].count);
        second.Active = other.Active = false;
        Assert.Empty(CommonRenderQ.matDictionary["shared"]);
        CommonRenderQ.RemoveMat(new(Material.Grey) { Name = "strange" });
        Assert.Equal("Could not found Material:strange", TakeError());
    }
}
