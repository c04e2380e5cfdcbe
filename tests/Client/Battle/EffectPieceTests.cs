/*
 * Checks the components that move, time and colour battle effects, such as trails, fades, rays,
 * delays, turning curves and picture sequences. New creates a component on an object that is still
 * off, lets the test set its fields and only then switches it on, so start-up code meets finished
 * settings. The tests then move time on with Frames or Seconds and read places, colours or active
 * flags. Times are chosen a little before or after the moment of a change, so that frame length
 * doesn't decide the outcome.
 */
using Game;

namespace Tests.Battle;

public class EffectPieceTests : BattleTest
{
    /// <summary>
    /// The order matters: the object is off while set runs, so whatever the component does on being
    /// switched on already sees the values. Without set the component keeps its defaults.
    /// </summary>
    static T New<T>(Action<T>? set = null) where T : Component
    {
        var made = new SceneObject(typeof(T).Name) { Active = false }.Add<T>();
        set?.Invoke(made);
        made.Object.Active = true;
        return made;
    }

    static SceneObject Thing() => new("thing");

    [Fact]
    public void A_band_widens_and_colours_from_its_end()
    {
        // An Interval of 0 lets a point be laid in each frame, so two frames make two points, at x
        // 0 and 3.
        var trail = New<SuckerTrail>(trail =>
        {
            (trail.Width, trail.Interval, trail.Curve) = (2, 0, Curve.Linear(0, 0, 1, 1));
            trail.Gradient = new Gradient { Colors = { (0, Color.Black), (1, Color.White) } };
        });
        Frames(1);
        trail.Place.Position = new(3, 0);
        Frames(1);
        // The older point samples the curve at 1 and the newer at 1/2. Width 2 × 1 reaches y 1 and
        // -1, and 2 × .5 reaches .5 and -.5.
        Assert.Equal([new(0, 1), new(0, -1), new(3, .5f), new(3, -.5f)], trail.MeshTrail.Points);
        Assert.Equal([new(0, 0), new(0, 1), new(1, 0), new(1, 1)], trail.MeshTrail.UV);
        // Two points span one quad, which is two triangles of three indices each.
        Assert.Equal(2 * 3, trail.MeshTrail.Triangles.Count);
        // Vertices come in pairs, so index 2 belongs to the newer point. The gradient there is
        // halfway from black to white, 127.5, which rounds to 128.
        Assert.Equal((255, 128), (trail.MeshTrail.Colors[0].R, trail.MeshTrail.Colors[2].R));
    }

    [Fact]
    public void A_sheet_hangs_between_its_nodes_and_strews_particles()
    {
        // With Rate 0 the particles bring forth nothing by themselves, so what is counted comes
        // from the trail. A Life of 9 outlasts the test, so the count can only grow.
        var particles = New<Particles>(particles => (particles.Rate, particles.InWorld, particles.Life) = (0, true, 9));
        Place[] nodes = [Thing().Place, Thing().Place, Thing().Place];
        (nodes[1].Position, nodes[2].Position) = (new(0, 1), new(0, 2));
        var trail = New<NodesTrail>(trail =>
            (trail.Nodes, trail.Interval, trail.MakeEmitterForPs, trail.PS, trail.EmitRate) = (nodes, 0, true, particles, 10));
        // Each frame owes 10 × .25 = 2.5 particles, and the fraction must be carried over: 2.5, 5,
        // 7.5 and 10 give 2, 5, 7 and 10. Dropping it would give 2, 4, 6 and 8.
        for (var i = 0; i < 4; i++)
        {
            nodes[0].Position = new(i, 0);
            Frames(1, .25f);
            Assert.Equal(new[] { 2, 5, 7, 10 }[i], particles.Count);
        }
        // Four frames lay four columns of three nodes, with 3 × 2 quads between them at 6 indices
        // each, so 36. Vertex 4 is the middle node of the second column: one of three gaps along,
        // half the way across.
        Assert.Equal(36, trail.MeshTrail.Triangles.Count);
        Assert.Equal(new(1 / 3f, .5f), trail.MeshTrail.UV[4]);
    }

    [Fact]
    public void A_model_vanishes_and_appears()
    {
        var model = New<MeshRenderer>(model => model.SharedMaterials = [Material.Find("World/Translucent")!]);
        var fade = New<ModelFade>(fade => (fade.fadeOutTime, fade.fadeInfos) = (1, [new FadeInfo { renderer = model }]));
        fade.fadeOut = true;
        // Half of the one-second fade leaves about half the alpha. The next .6 s run past its end,
        // where the value must stop at exactly 0.
        Seconds(.5f);
        Assert.Equal(.5f, model.Material.GetFloat("_AlphaValue"), .05f);
        Seconds(.6f);
        Assert.Equal(0, model.Material.GetFloat("_AlphaValue"));
        // The fade may write only to the renderer's own material. If it changed the shared one,
        // whatever else uses that material would vanish too.
        Assert.Equal(1, Material.Find("World/Translucent")!.GetFloat("_AlphaValue"));

        // This fade keeps its default times. FadeIn takes the model away at once, and within 3.1 s
        // it must be back at full alpha.
        fade = New<ModelFade>(fade => fade.fadeInfos = [new FadeInfo { renderer = model }]);
        fade.FadeIn();
        Assert.False(model.Active);
        Seconds(3.1f);
        Assert.True(model.Active);
        Assert.Equal(1, model.Material.GetFloat("_AlphaValue"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_ray_is_level_and_finds_its_target_from_a_turned_object(bool inWorld)
    {
        var target = Thing();
        target.Place.Position = new(3, 7, 4);
        var line = New<Line>();
        line.Place.Position = new(0, 1);
        line.Place.Angles = new(0, 30, 0);
        var ray = line.Object.Add<LineRendererCtrl>();
        (ray.Line, ray.UseWorldSpace, ray.ShootType) = (line, inWorld, LineRendererCtrl.LineRendererOrientType.Target);
        New<LineRendererTarget>(aim => aim.Lines = [ray]).SetTarget(target);
        Frames(1);
        // The end takes x and z from the target and its height from the line, so (3, 7, 4) seen
        // from height 1 becomes (3, 1, 4). Outside world space, To is relative to the line, which
        // is turned by 30 degrees, and must be brought back to world space before comparing.
        Assert.True(new Vector3(3, 1, 4) == (inWorld ? line.To : line.Place.ToWorld(line.To)));
    }

    [Fact]
    public void Parts_of_an_effect_come_at_their_time_and_again()
    {
        SceneObject first = Thing(), second = Thing(), looped = Thing();
        var delay = New<EffectsDelay>(delay => delay.EffectsNeedDelay =
            [new() { EffectNeedDelay = first }, new() { EffectNeedDelay = second, DelayTime = .5f }]);
        var loop = New<EffectLoopPlay>(loop => (loop.DelayTime, loop.LoopTime, loop.EffectNeedCall) = (1, 2, [looped]));
        Frames(1);
        // The first effect has no DelayTime and so comes in the first frame. The second is due at
        // .5 s and the looped one at 1 s.
        Assert.Equal((true, false, false), (first.Active, second.Active, looped.Active));
        Seconds(.6f);
        Assert.True(second.Active);
        Seconds(.5f);
        Assert.True(looped.Active);
        var restarted = false;
        // Added only once the object is on, so the first appearance can't count as a restart. The
        // next round is due 2 s after the first.
        looped.Add<Restart>().Happens = () => restarted = true;
        Seconds(2);
        Assert.True(restarted);

        // Switching off the controllers must take down the effects they have shown.
        delay.Object.Active = loop.Object.Active = false;
        Assert.Equal((false, false, false), (first.Active, second.Active, looped.Active));
    }

    /// <summary>
    /// Reports that its object was switched off, which a look at Active afterwards could miss if
    /// the object is on again by then.
    /// </summary>
    sealed class Restart : Component
    {
        public Action? Happens;
        protected internal override void OnDisabled() => Happens?.Invoke();
    }

    [Fact]
    public void Curves_give_speeds_or_angles()
    {
        static void Set(RotateByCurve turn) => (turn.TotalTime, turn.XYZ) = (1, new() { CurveY = Curve.Linear(0, 0, 1, 1), ScaleY = 90 });
        var speed = New<RotateByCurve>(Set);
        var angle = New<RotateByCurve2>(Set);
        Seconds(1.1f);
        // The same curve is read in two ways. As a speed, 90 × t summed over one second gives 45
        // degrees; as an angle, its end value gives 90. Both must stop at TotalTime, as the test
        // runs for 1.1 s.
        Assert.Equal(45, speed.Place.Angles.Y, 3f);
        Assert.Equal(90, angle.Place.Angles.Y, .1f);
        angle.Active = false;
        Assert.Equal(Vector3.Zero, angle.Place.Angles);
    }

    [Theory]
    [InlineData(1, false, .5f, true)]
    [InlineData(1, false, 2.2f, false)]
    [InlineData(2, false, 1.2f, false)]
    [InlineData(1, true, 2.5f, true)]
    [InlineData(1, true, 4.2f, false)]
    public void Layers_slide_faster_the_more_they_hold(int count, bool back, float after, bool shown)
    {
        // One thing needs 2 s for a way of 4. Two things share that time, so the first layer of
        // two is gone by 1.2 s. Going back as well doubles the time to 4 s.
        SceneObject[] things = [.. Enumerable.Range(0, count).Select(_ => Thing())];
        New<SubjectShow>(show => (show.NeedRev, show.layers) = (back, [new() { Obj = things, EndPos = new(4, 0), Time = 2 }]));
        Seconds(after);
        Assert.All(things, thing => Assert.Equal(shown, thing.Active));
        // The speed is 2 per second. On the way back the place is counted down from 8, so after
        // 2.5 s it is 8 - 5 = 3.
        if (shown)
            Assert.Equal(back ? 8 - after * 2 : after * 2, things[0].Place.LocalPosition.X, .2f);
    }

    [Fact]
    public void Copies_appear_in_a_box_for_a_while()
    {
        var template = Thing();
        var box = New<RandomShowInCube>(box => (box.XSize, box.Rate, box.TotalTime, box.ShowObj) = (2, 4, 1, template));
        Seconds(.9f);
        // At a rate of 4 per second a copy is due every .25 s, which makes three by .9 s. An XSize
        // of 2 lets them lie from -1 to 1 around the box.
        Assert.Equal(3, box.Place.ChildCount);
        Assert.All(Enumerable.Range(0, 3), i => Assert.InRange(box.Place.Child(i).LocalPosition.X, -1, 1));
        Seconds(.2f);
        Assert.False(box.Object.Active);
        // The copies are counted one frame after the box has switched itself off.
        Frames(1);
        Assert.Equal(0, box.Place.ChildCount);
    }

    [Theory]
    [InlineData(false, false, "1 2 3 3 3")]
    [InlineData(true, false, "1 2 3 0 1")]
    [InlineData(false, true, "1 2 3 2 1 0 1 2")]
    public void Pictures_follow_each_other(bool loop, bool pingPong, string expected)
    {
        var picture = new Texture(1, 1, [default]);
        // Sprites are named by their index, so the expected string is the picture seen after each
        // frame. Without a loop the last one stays, a loop goes from 3 to 0, and ping-pong turns
        // at either end without showing the end picture twice.
        List<Sprite> sprites = [.. Enumerable.Range(0, 4).Select(i => new Sprite { Texture = picture, Name = $"{i}" })];
        var image = SceneObject.NewRect("image").Add<Image>();
        var play = image.Object.Add<TweenSpriteAnimation>();
        (play.FPS, play.Loop, play.PingPong, play.AutoPlay) = (100, loop, pingPong, true);
        play.SetFrames(sprites);
        Assert.Equal(expected, string.Join(' ', expected.Split(' ').Select(_ =>
        {
            Frames(1);
            return image.Sprite!.Name;
        })));
    }

    [Fact]
    public void A_star_pops_settles_and_rises_while_the_game_stands_still()
    {
        // With the scale at 0 no game time passes, so the star has to run on real time to move at
        // all.
        Time.Scale = 0;
        var star = New<StarTween>(star => (star.maxScale, star.targetScale, star.upScale, star.upDistance, star.maxTime, star.playTime, star.sliderTime) =
            (Vector3.One * 1.5f, Vector3.One, Vector3.One * .5f, new(0, 9), .05f, .05f, .05f));
        var largest = 0f;
        for (var i = 0; i < 60; i++)
        {
            Frames(1);
            largest = MathF.Max(largest, star.Place.LocalScale.X);
        }
        // The two deviations are added and must stay under .03 together, since a frame may miss
        // the exact peak of 1.5.
        Assert.Equal((1.5f, 1f), (largest, star.Place.LocalScale.X), (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < .03f);
        star.Step = 2;
        Frames(60);
        Assert.Equal(9, star.Place.LocalPosition.Y, .02f);
    }

    [Fact]
    public void A_sprite_that_has_faded_away_is_off()
    {
        var sprite = New<PotSprite>();
        // With a duration of 0 the tween is at its end at once: the alpha is already .5 and the
        // tween has switched itself off.
        var tween = TweenPotSprite.Begin(sprite.Object, 0, .5f);
        Assert.Equal((.5f, false), (sprite.Color.A, tween.Active));
        // Alpha 0 turns the sprite off altogether, and a value above it must turn it on again.
        tween.Current = 0;
        Assert.False(sprite.Active);
        tween.Current = .1f;
        Assert.True(sprite.Active);
    }
}
