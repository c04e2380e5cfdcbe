/*
 * Tests the figure as it is seen: meshes of the looks, things mounted on nodes, loose hair and
 * capes, and how head and chest turn to the viewer, a foe or a victim. Most tests set a pose or
 * call Act, which takes an Acting and the seconds passed, then read nodes with NodeAt. A pose set
 * by hand reaches the nodes only through Apply, so that call stands between the change and the
 * reading. The constructor points the static ContentFolder at the built content, and Dispose
 * empties it.
 */
using Game;
using GameClient;

namespace Tests.Models;

using Look = Engine.Look;

public sealed class FigureTests : GameTest
{
    /// <summary>A clip that moves nothing.</summary>
    static readonly AnimationClip still = new() { Name = "still", Length = 1 };

    public FigureTests() => App.ContentFolder = BuiltContent.Folder;

    public override void Dispose()
    {
        base.Dispose();
        App.ContentFolder = "";
    }

    [Fact]
    public void Who_strikes_in_his_own_way_strikes_no_faster()
    {
        foreach (var look in Look.All)
        {
            // The clip found for this look is held against the usual one for its hold: same length
            // and same time of the first event. The name stands on both sides only so that a
            // failure tells which look it was.
            var (own, usual) = (AnimationClip.For(look, "attack")!, AnimationClip.Find("attack", look.Hold)!);
            Assert.Equal((look.Name, usual.Length, usual.Events[0].Time), (look.Name, own.Length, own.Events[0].Time));
        }
    }

    [Fact]
    public void Every_demon_has_what_he_wears_as_a_leader()
    {
        foreach (var look in Look.All.Where(static look => look.Has("realm")))
            Assert.True(BossLook.Dress(look, "").Mesh(.6f).Triangles > 0);
    }

    [Fact]
    public void A_small_head_on_a_broad_body_carries_its_face_and_stays_on_its_neck()
    {
        var figure = new SceneObject().Add<Figure>();
        figure.Detail = 1;
        var usual = Look.All.First(static look => look.Name == "jianke");
        // One figure serves both builds, so each result is copied into a tuple before the next
        // look replaces it. Apply must run first, or neck and crown would still belong to the look
        // before.
        var heads = Array.ConvertAll((string[])["", "build=brute"], build =>
        {
            figure.Look = usual.With(build);
            figure.Apply();
            var head = Skeleton.Figure.Find("head");
            var points = figure.Look.Mesh(1).Hulls[head];
            return (Neck: figure.NodeAt(head).Position.Y, Low: points.Min(static point => point.Y), High: points.Max(static point => point.Y), figure.Crown);
        });
        // The broad body's head must be less than .8 as high as the usual one. Its neck may lie
        // from .1 below to .2 above the lowest point of the head, and the crown must follow the
        // smaller head.
        Assert.True(heads[1].High - heads[1].Low < .8f * (heads[0].High - heads[0].Low));
        Assert.InRange(heads[1].Neck, heads[1].Low - .1f, heads[1].Low + .2f);
        Assert.Equal(heads[1].High, heads[1].Crown, .1f);
    }

    [Fact]
    public void A_copy_of_a_demon_has_the_same_joints()
    {
        var figure = new SceneObject().Add<Figure>();
        figure.Look = Look.All.First(static look => look.Has("build"));
        // The clone is taken before either figure is applied, so it has to work out its joints
        // from the look it carries and cannot just inherit finished positions.
        var copy = figure.Object.Clone().Get<Figure>()!;
        figure.Apply();
        copy.Apply();
        foreach (var node in (string[])["head", "foreL", "wpR"])
            Assert.Equal(figure.NodeAt(Skeleton.Figure.Find(node)).Position, copy.NodeAt(Skeleton.Figure.Find(node)).Position);
    }

    [Fact]
    public void Every_look_can_be_built()
    {
        Assert.True(Look.All.Count >= 73);
        // Looks are built on several threads at once, so whatever Mesh and ShadowMesh share
        // between looks must bear that.
        Parallel.ForEach(Look.All, look =>
        {
            // Each detail has its own upper limit of triangles. The lower limit of 1500 catches a
            // look that lost most of its shape without an error.
            foreach (var (detail, most) in new[] { (.6f, 12000), (1, 30000) })
            {
                var mesh = look.Mesh(detail);
                Assert.InRange(mesh.Triangles, 1500, most);
                // One coordinate that is NaN or infinite makes the squared length so too, so a
                // single check covers all three. Normals must have length 1, give or take .01.
                foreach (ref readonly var vertex in mesh.Vertices)
                    Assert.True(float.IsFinite(vertex.Position.LengthSquared) && MathF.Abs(vertex.Normal.Length - 1) < .01f, look.Name);
            }
            Assert.InRange(look.ShadowMesh.Triangles, 150, 800);
        });
    }

    [Fact]
    public void The_right_hand_is_on_the_right()
    {
        var mesh = Look.Parse("test fit=robe c=ffffff wp=sword").Mesh(1);
        var sword = mesh.Parts.FindIndex(part => part.Part == "wp");
        // A part stores only where its indices end, so it begins where the part before it ends.
        // That needs the weapon not to be the first part.
        foreach (var corner in mesh.Indices[mesh.Parts[sword - 1].End..mesh.Parts[sword].End])
            Assert.True(mesh.Vertices[corner].Position.X > 0);
    }

    [Fact]
    public void What_hangs_on_a_node_follows_it()
    {
        var figure = new SceneObject("Figure").Add<Figure>();
        figure.Place.Position = new(5, 0, 0);
        var mount = new SceneObject("Weapon", figure.Place).Add<Mount>();
        mount.Node = "wpR";
        // The node is named only after Add, so the mount is switched off and on to start over with
        // the name in place.
        mount.Active = false;
        mount.Active = true;
        // The figure stands at x = 5, so more than 5.1 means that the weapon has moved along with
        // it and is on its right side.
        Assert.True(mount.Place.Position.X > 5.1f);
        var low = mount.Place.Position.Y;

        // Turning the arm by -170 lifts it almost straight up, and the weapon must rise with it by
        // more than .4.
        figure.Pose.Angles[Skeleton.Figure.Find("armR")] = new(-170, 0, 0);
        figure.Apply();
        Assert.True(mount.Place.Position.Y > low + .4f);
    }

    [Fact]
    public void What_floats_on_top_of_a_head_is_right_over_its_hat_and_sinks_when_it_bows()
    {
        var figure = new SceneObject("Figure").Add<Figure>();
        (figure.Look, figure.Detail) = (Look.Find("junshi"), 1);
        int head = Skeleton.Figure.Find("head");
        var hat = 0f;
        // Looks for the highest vertex that belongs to the head first, hat included. The mesh is
        // scaled by the height of the look, so the vertex has to be multiplied by it to compare
        // with a place in the world.
        foreach (ref readonly var vertex in figure.Look!.Mesh(1).Vertices)
            if ((int)vertex.FirstNode == head)
                hat = MathF.Max(hat, vertex.Position.Y * figure.Look.Height);
        var mount = new SceneObject("Life", figure.Place).Add<Mount>();
        (mount.Node, mount.OnTop) = ("head", true);
        mount.Active = false;
        mount.Active = true;
        Assert.InRange(mount.Place.Position.Y, hat - .02f, hat + .02f);

        // Bending the chest carries the head forward and down, and what floats on it must sink by
        // more than .2.
        figure.Pose.Angles[Skeleton.Figure.Find("chest")] = new(70, 0, 0);
        figure.Apply();
        Assert.True(mount.Place.Position.Y < hat - .2f);
    }

    [Fact]
    public void Copies_of_a_template_wear_the_same_look()
    {
        // The mount lies inside the hand object of the template, so in the copy it must follow the
        // copy's own figure. A negative x shows that it found the left hand.
        var template = Template.Read("<Figure of=\"jianke\" facesViewer=\"true\"><Object name=\"hand\"><also><Mount node=\"wpL\" /></also></Object></Figure>", "test.xml");
        var copy = template.Clone().Get<Figure>()!;
        Assert.Equal("jianke", copy.Look!.Name);
        Assert.True(copy.FacesViewer);
        Assert.True(copy.Object.GetBelow<Mount>()!.Place.Position.X < -.1f);
    }

    [Fact]
    public void What_hangs_loosely_stands_the_same_in_every_run()
    {
        Quaternion Hair()
        {
            // The stream is shared, so it is seeded anew before each figure; otherwise the second
            // would draw other numbers than the first and its hair would stand differently.
            RandomStream.Looks.Seed(1);
            var figure = new SceneObject("Figure").Add<Figure>();
            figure.Apply(.5f);
            return figure.NodeAt(Skeleton.Figure.Find("hair")).Rotation;
        }
        Assert.Equal(Hair(), Hair());
    }

    [Theory]
    [InlineData(50, 150)]
    [InlineData(-40, 0)]
    [InlineData(60, 0)]
    public void Long_hair_never_hangs_under_the_chin(float bent, float turned)
    {
        var figure = new SceneObject("Figure").Add<Figure>();
        figure.Pose.Angles[Skeleton.Figure.Find("chest")] = new(bent, 0, 0);
        // The head bends against the chest, so at 0 it is level again: 50 and -50. Turned by 150
        // it needs 50 · .87 = 43 in its own direction instead.
        figure.Pose.Angles[Skeleton.Figure.Find("head")] = new(-bent * MathF.Cos(turned * Maths.ToRadians), turned, 0);
        figure.Pose.Angles[Skeleton.Figure.Find("hair")] = new(-40, 0, 0);
        figure.Apply();
        var tips = figure.NodeAt(Skeleton.Figure.Find("hair")).Rotation * -Vector3.Up;
        // Hair runs down from its node, so its tips point along minus up. Seen from the head,
        // forward is +z, so a z above 0 would bring them in front, under the chin.
        var behindTheFace = Quaternion.Inverse(figure.NodeAt(Skeleton.Figure.Find("head")).Rotation) * tips;
        Assert.True(behindTheFace.Z < .001f);
    }

    [Fact]
    public void Capes_stay_behind_who_runs_and_fall_back_when_he_stops()
    {
        var figure = new SceneObject("Figure").Add<Figure>();
        figure.FacesViewer = true;
        var still = BackAfterASecond(speed: 0);
        // The same figure goes on from one call to the next: still, running, still. The third call
        // therefore starts with the cape flying and checks that a second is enough for it to fall
        // back.
        Assert.True(BackAfterASecond(speed: 4) > still + 10);
        Assert.InRange(BackAfterASecond(speed: 0), still - 10, still + 10);

        float BackAfterASecond(float speed)
        {
            for (var i = 0; i < 60; i++)
            {
                // The figure is moved before Apply, in steps of 1/60 second, so that the cape can
                // react to the way covered in that time.
                figure.Place.Position += figure.Place.Forward * (speed / 60);
                figure.Apply(1 / 60f);
            }
            // Angles run from 0 to 360; AngleBetween makes them signed, so that a cape slightly in
            // front reads -5 and not 355.
            return Maths.AngleBetween(0, figure.NodeAt(Skeleton.Figure.Find("cape")).Rotation.Angles.X);
        }
    }

    [Fact]
    public void Faces_turn_back_to_the_viewer()
    {
        var figure = new SceneObject("Figure").Add<Figure>();
        figure.FacesViewer = true;
        var head = Skeleton.Figure.Find("head");
        // The viewer is at 180. A face 30° off, at 150, is left alone. At 120 it turns back by
        // 23.4, to 143.4, and 240 mirrors this. At 0 it turns 141 and stays 39 short of the
        // viewer.
        foreach (var (yaw, turned) in (ReadOnlySpan<(float, float)>)[(180, 0), (150, 0), (120, 23.4f), (240, -23.4f), (0, 141)])
        {
            figure.Place.Angles = new(0, yaw, 0);
            figure.Apply();
            var back = Maths.AngleBetween(0, figure.NodeAt(head).Rotation.Angles.Y);
            Assert.Equal(turned, back, .5f);
        }
    }

    [Theory]
    [InlineData("idle", 90)]
    [InlineData("run", 90)]
    [InlineData("attack", 110)]
    public void Necks_turn_no_farther_than_they_can_and_the_chest_turns_along(string clip, float away)
    {
        var figure = new SceneObject("Figure").Add<Figure>();
        figure.FacesViewer = true;
        figure.Pose.Sample(AnimationClip.Find(clip)!, 0);
        for (var yaw = 0; yaw < 360; yaw += 15)
        {
            figure.Place.Angles = new(0, yaw, 0);
            figure.Apply();
            var chest = figure.NodeAt(Skeleton.Figure.Find("chest")).Rotation.Angles.Y;
            // The neck is the turn between chest and head, held to 50 either way.
            Assert.InRange(Maths.AngleBetween(chest, figure.NodeAt(Skeleton.Figure.Find("head")).Rotation.Angles.Y), -50, 50);
            // The chest's own turn is added to that of the body. With the back to the viewer, at
            // yaw 0, the chest must come round by at least 90°, or 70° during an attack.
            Assert.InRange(Maths.AngleBetween(180, yaw + chest), -away, away);
        }
    }

    [Theory]
    [InlineData(-2)]
    [InlineData(2)]
    public void Who_looks_away_from_the_viewer_shows_his_face_and_turns_to_the_middle(float x)
    {
        var camera = new SceneObject("camera") { Tag = "MainCamera" }.Add<Camera>().Place;
        (camera.Position, camera.Angles) = (new(0, 9, -14), new(33, 0, 0));
        var figure = new SceneObject("Figure").Add<Figure>();
        figure.FacesViewer = true;
        figure.Place.Position = new(x, 0, 0);
        // These yaws turn the body's back to the camera, the hardest case for showing a face.
        foreach (var yaw in (ReadOnlySpan<float>)[-10, 0, 10])
        {
            figure.Place.Angles = new(0, yaw, 0);
            figure.Apply();
            var look = camera.DirectionToLocal(figure.Place.Rotation * figure.NodeAt(Skeleton.Figure.Find("head")).Rotation * Vector3.Forward);
            // In the camera's space z points away from it, so below -.7 the face looks well
            // towards the viewer. The product is negative when the figure looks to the side
            // opposite to where it stands, which is the middle.
            Assert.True(look.X * x < 0 && MathF.Abs(look.Y) < .25f && look.Z < -.7f, $"{yaw}: {look}");
        }
    }

    [Theory]
    [InlineData(3, 0)]
    [InlineData(-3, 0)]
    [InlineData(0, 3)]
    [InlineData(0, -3)]
    [InlineData(-2, 2)]
    public void A_face_turns_to_whom_it_watches_and_shows_both_eyes_but_not_its_chin(float aside, float behind)
    {
        var camera = new SceneObject("camera") { Tag = "MainCamera" }.Add<Camera>().Place;
        (camera.Position, camera.Angles) = (new(0, 11, -12), new(42, 0, 0));
        var figure = new SceneObject("Figure").Add<Figure>();
        var foe = new SceneObject("Foe").Place;
        (figure.FacesViewer, foe.Position) = (true, new(aside, 1, behind));
        // The body faces the foe give or take 40°. For a foe at (3, 0) that is 90°, so yaw runs
        // from 50 to 130. The first step is 0 to begin with; each later one has a full second to
        // finish turning.
        for (var past = -40; past <= 40; past += 20)
        {
            figure.Place.Angles = new(0, MathF.Atan2(aside, behind) / Maths.ToRadians + past, 0);
            figure.Act(new(still, 0) { Watched = foe }, past == -40 ? 0 : 1);
            var look = camera.DirectionToLocal(figure.Place.Rotation * figure.NodeAt(Skeleton.Figure.Find("head")).Rotation * Vector3.Forward);
            // The face must point to the viewer, neither far down nor up enough to show the chin.
            // To the side it must lean towards the foe: with 3 aside, x has to be more than a
            // third. A foe straight ahead or behind asks for no side.
            Assert.True(-look.Z > .6f && look.Y is > -.3f and < .18f && (aside == 0 || look.X * aside > 1), $"{past}: {look}");
        }
    }

    [Fact]
    public void Who_waits_for_his_next_blow_steps_to_and_fro_round_his_place_and_stands_there_when_it_comes()
    {
        var figure = new SceneObject("Figure").Add<Figure>();
        var acting = new Acting(still, 0) { Waits = true, Swing = AnimationClip.Find("attack") };
        var (ahead, back) = (0f, 0f);
        // 600 frames are ten seconds, long enough to catch the farthest step forward and back.
        // Forward reaches farther than back.
        for (var frame = 0; frame < 600; frame++)
        {
            figure.Act(acting, 1 / 60f);
            (ahead, back) = (MathF.Max(ahead, figure.Standing.Z), MathF.Min(back, figure.Standing.Z));
        }
        Assert.InRange(ahead, .15f, .35f);
        Assert.InRange(back, -.25f, -.08f);
        // Once the waiting ends, half a second must bring the figure back to its place, within
        // .01.
        for (var frame = 0; frame < 30; frame++)
            figure.Act(acting with { Waits = false }, 1 / 60f);
        Assert.Equal(0, figure.Standing.Z, .01f);
    }

    [Fact]
    public void A_face_stays_in_sight_while_the_body_whirls_round()
    {
        var figure = new SceneObject("Figure").Add<Figure>();
        figure.FacesViewer = true;
        // 12° a frame are two full turns in a second. The first Apply has a step of 0, so that the
        // figure starts settled and the whirl begins afterwards.
        for (var yaw = 0; yaw <= 720; yaw += 12)
        {
            figure.Place.Angles = new(0, yaw, 0);
            figure.Apply(yaw == 0 ? 0 : 1 / 60f);
            // The node's turn is relative to the body, so yaw is added to get its direction in the
            // world. It may be 80° off the viewer at most.
            foreach (var node in (ReadOnlySpan<string>)["head", "halo"])
                Assert.InRange(Maths.AngleBetween(180, yaw + figure.NodeAt(Skeleton.Figure.Find(node)).Rotation.Angles.Y), -80, 80);
        }
    }

    [Fact]
    public void No_swing_hides_a_face_behind_its_hair()
    {
        const float most = 80;
        new SceneObject("camera") { Tag = "MainCamera" }.Add<Camera>().Place.Angles = new(33, 0, 0);
        var figure = new SceneObject("Figure").Add<Figure>();
        figure.FacesViewer = true;
        foreach (var look in Look.All)
        {
            var clip = AnimationClip.For(look, "attack")!;
            for (var yaw = 0; yaw < 360; yaw += 30)
                for (var part = 0; part < 8; part++)
                {
                    // Samples the swing at eight moments, from its start to seven eighths of its
                    // length.
                    figure.Pose.Sample(clip, clip.Length * part / 8);
                    figure.Place.Angles = new(0, yaw, 0);
                    figure.Apply();
                    var way = figure.Place.Rotation * figure.NodeAt(Skeleton.Figure.Find("head")).Rotation * Vector3.Forward;
                    // The angle of the face over the ground, whatever its tilt, is compared with
                    // 180, where the viewer is.
                    Assert.True(MathF.Abs(Maths.AngleBetween(180, MathF.Atan2(way.X, way.Z) / Maths.ToRadians)) < most, $"{look.Name} {yaw} {part}");
                }
        }
    }

    [Theory]
    [InlineData("blade")]
    [InlineData("pole")]
    [InlineData("heavy")]
    [InlineData("fan")]
    public void At_the_moment_of_a_blow_the_weapon_points_at_the_victim_in_the_picture(string hold)
    {
        var camera = new SceneObject("camera") { Tag = "MainCamera" }.Add<Camera>().Place;
        (camera.Position, camera.Angles) = (new(0, 9, -14), new(33, 0, 0));
        var (striker, victim) = (new SceneObject("Striker").Add<Figure>(), new SceneObject("Victim").Add<Figure>());
        // The look is chosen by its hold, so that the weapon in the hand fits the clip being
        // played.
        striker.Look = victim.Look = Look.All.First(look => look.Hold == hold);
        striker.FacesViewer = true;
        var clip = AnimationClip.Find("attack", hold)!;
        for (var yaw = 0; yaw < 360; yaw += 30)
        {
            striker.Place.Angles = new(0, yaw, 0);
            victim.Place.Position = striker.Place.Forward * 3;
            // The time of the first event is the moment of the blow. The full second passed with
            // it leaves the body time to finish any turn towards the victim.
            striker.Act(new(clip, clip.Events[0].Time) { Target = victim }, 1);
            var weapon = camera.DirectionToLocal(striker.Place.Rotation * striker.NodeAt(Skeleton.Figure.Find("wpR")).Rotation * Vector3.Forward);
            var way = camera.DirectionToLocal(victim.Place.Position);
            // Only x and y count, as depth cannot be seen in the picture. A product above .75
            // means that weapon and victim lie less than about 41° apart. The striker stands at
            // the origin, so the victim's position is also the direction to him.
            Assert.True(Vector2.Dot(new Vector2(weapon.X, weapon.Y).Normalized, new Vector2(way.X, way.Y).Normalized) > .75f, $"{yaw}: {weapon} {way}");
        }
    }

    [Theory]
    [InlineData("head")]
    [InlineData("halo")]
    public void Faces_rise_to_a_viewer_who_looks_down_on_them_however_the_body_leans(string node)
    {
        var camera = new SceneObject("camera") { Tag = "MainCamera" };
        camera.Add<Camera>();
        var figure = new SceneObject("Figure").Add<Figure>();
        figure.FacesViewer = true;
        // Each entry is the camera's pitch, the body's lean, the tilt expected and whether the
        // figure has fallen. A lean of 90 shows only 22 on somebody standing, since the head
        // rights itself, but the full 90 on somebody fallen.
        foreach (var (above, lean, seen, isFallen) in (ReadOnlySpan<(float, float, float, bool)>)
            [(0, 0, 0, false), (35, 0, 9, false), (48, 0, 12, false), (48, 40, 21, false), (48, 70, 27, false), (48, -40, 2, false), (0, 90, 22, false), (0, 90, 90, true)])
        {
            camera.Place.Angles = new(above, 180, 0);
            figure.Act(new(still, 0) { Lean = new(0, 0, lean), Falls = isFallen }, 0);
            // Measures how far the top of the node tips towards the viewer: 0 is upright in the
            // picture, 90 points straight at him.
            var crown = camera.Place.DirectionToLocal(figure.NodeAt(Skeleton.Figure.Find(node)).Rotation * Vector3.Up);
            Assert.Equal(seen, MathF.Atan2(-crown.Z, crown.Y) / Maths.ToRadians, 1.5f);
        }
    }

    [Fact]
    public void Who_leans_bends_at_the_waist_above_a_hanging_skirt_and_lies_straight()
    {
        var figure = new SceneObject("Figure").Add<Figure>();
        // A lean of 40 tips the chest by all of it but the hem by only about 10, as the skirt goes
        // on hanging. At 90 the figure lies, and the hem must lie with it.
        foreach (var (lean, skirt) in (ReadOnlySpan<(float, float)>)[(40, 10), (-40, 10), (-90, 90)])
        {
            figure.Pose.Angles[0] = new(lean, 0, 0);
            figure.Apply();
            Assert.Equal(MathF.Abs(lean), Tilt("chest"), 1f);
            Assert.Equal(skirt, Tilt("hem"), 6f);
        }

        // The height of the turned up vector is the cosine of its angle to the vertical. It has no
        // sign, so leaning forward and back give the same.
        float Tilt(string node) => MathF.Acos((figure.NodeAt(Skeleton.Figure.Find(node)).Rotation * Vector3.Up).Y) / Maths.ToRadians;
    }

    [Theory]
    [InlineData("wpR", .2f)]
    [InlineData("wpR", .34f)]
    [InlineData("head", .4f)]
    public void A_pose_knows_where_its_nodes_are(string node, float time)
    {
        var figure = new SceneObject("Figure").Add<Figure>();
        figure.Look = Look.Find("jianke");
        figure.Pose.Sample(AnimationClip.Find("attack")!, time);
        figure.Apply();
        var number = Skeleton.Figure.Find(node);
        // NodeAt reads what Apply has set, while NodeIn works the same node out from a pose. Both
        // must agree: the place within .0001, the rotation exactly.
        var ((at, turned), (known, knownTurn)) = (figure.NodeAt(number), figure.NodeIn(figure.Pose, number));
        Assert.Equal(0, Vector3.Distance(at, known), .0001f);
        Assert.Equal(turned, knownTurn);
    }
}
