/*
 * Checks ray casts, sphere queries and trigger contacts against distances worked out by hand or
 * measured. Make creates an object with one collider and, if given a list, a Witness that writes
 * down the contacts it is told. Casts and queries see changes at once, while contacts are told
 * during Physics.Step, so the contact tests step after each change.
 */
namespace Tests;

public class PhysicsTests : GameTest
{
    [Fact]
    public void A_ray_meets_each_form_where_geometry_says()
    {
        var box = Make<BoxCollider>(new(0, 0, 10), c => c.Size = new(4, 2, 2));
        box.Place.LocalAngles = new(0, 45, 0);
        // Turned by 45 degrees, the box is entered through a face 1 from its centre, which the
        // slanted ray meets 1 / cos 45° = √2 before the centre.
        Hits(box, new(0, 0, 0), Vector3.Forward, 10 - MathF.Sqrt(2), null);
        Hits(box, new(0, 5, 10), new(0, -1, 0), 4, Vector3.Up);
        Misses(new(0, 1.01f, 0), Vector3.Forward);
        // A ray that starts inside a shape does not hit it.
        Misses(new(0, 0, 10), Vector3.Forward);
        Misses(new(0, 0, 20), Vector3.Forward);
        box.Object.DestroyNow();

        var sphere = Make<SphereCollider>(new(0, 0, 10), c => c.Radius = 5);
        // A sphere stays round under uneven scale by taking the largest factor: 5 * .4 = 2.
        sphere.Place.LocalScale = new(.2f, .4f, .2f);
        // The direction has length 3, but the distance is still in world units.
        Hits(sphere, new(0, 0, 0), new(0, 0, 3), 8, new(0, 0, -1));
        // At 1.2 from the axis the surface lies √(4 - 1.44) = 1.6 before the centre. The normal is
        // that offset divided by the radius 2.
        Hits(sphere, new(1.2f, 0, 0), Vector3.Forward, 10 - 1.6f, new(.6f, 0, -.8f));
        Misses(new(0, 0, 11), Vector3.Forward);
        sphere.Object.DestroyNow();

        // Height includes the round ends, so the capsule reaches from Y 0 to 6 and its straight
        // part from 1 to 5.
        var capsule = Make<CapsuleCollider>(new(0, 0, 10), c => (c.Radius, c.Height, c.Center) = (1, 6, new(0, 3, 0)));
        Hits(capsule, new(0, 3, 0), Vector3.Forward, 9, new(0, 0, -1));
        // The ray passes .6 above the upper end's centre, where a radius of 1 leaves a depth of
        // √(1 - .36) = .8.
        Hits(capsule, new(0, 5.6f, 0), Vector3.Forward, 9.2f, new(0, .6f, -.8f));
        Hits(capsule, new(0, -10, 10), Vector3.Up, 10, new(0, -1, 0));
        Misses(new(0, 6.1f, 0), Vector3.Forward);
        Misses(new(0, 5.5f, 10), Vector3.Up);
        Misses(new(0, 3, 10), Vector3.Up);
    }

    [Fact]
    public void All_hits_come_nearest_first_within_length_and_layers()
    {
        var hits = new List<RayHit>();
        foreach (var (z, layer) in (ReadOnlySpan<(float, int)>)[(30, 0), (10, 3), (20, 31), (40, 0)])
            Make<BoxCollider>(new(0, 0, z), c => c.Object.Layer = layer);
        // Each box's near side is .5 before its centre, so the one at 40 is met at 39.5, beyond
        // the length of 35.
        Physics.CastAll(new(Vector3.Zero, Vector3.Forward), hits, 35);
        Assert.Equal([9.5f, 19.5f, 29.5f], hits.Select(hit => hit.Distance));
        // The same list is passed again and must hold just the new hits. Layer 31 is the sign bit
        // of the mask, which makes the mask negative.
        Physics.CastAll(new(Vector3.Zero, Vector3.Forward), hits, mask: 1 | 1 << 31);
        Assert.Equal([19.5f, 29.5f, 39.5f], hits.Select(hit => hit.Distance));
        Assert.True(Physics.Cast(new(Vector3.Zero, Vector3.Forward), out var nearest, mask: ~(1 << 3)));
        Assert.Equal(31, nearest.Object.Layer);
        nearest.Object.Active = false;
        // With layer 3 masked out and the box at 20 inactive, the next hit is at 29.5, beyond 25.
        // The query sees this without a step.
        Assert.False(Physics.Any(new(Vector3.Zero, Vector3.Forward), 25, ~(1 << 3)));
    }

    [Fact]
    public void A_sphere_touches_what_is_near_enough()
    {
        var box = Make<BoxCollider>(new(5, 0, 0), c => c.Size = new(2, 2, 2));
        var capsule = Make<CapsuleCollider>(new(-5, 0, 0), c => (c.Radius, c.Height) = (1, 10));
        var found = new List<Collider>();
        // Both shapes come within 4 of the origin: 5 less a half size or radius of 1.
        Physics.InSphere(Vector3.Zero, 3.99f, found);
        Assert.Empty(found);
        Physics.InSphere(Vector3.Zero, 4.01f, found);
        Assert.Equal([box, capsule], found);

        // The corner of the turned box comes nearer, that of the straight one is farther than its side.
        Assert.False(Physics.InSphere(new(3, 2, 0), 1.4f, 1));
        // The nearest corner is (4, 1), which is √2, about 1.414, from the centre: between the two
        // radii tried.
        Assert.True(Physics.InSphere(new(3, 2, 0), 1.42f, 1));
        box.Place.LocalAngles = new(0, 0, 45);
        // The turned box points a corner at the origin, 5 - √2 away, about 3.586. The radii 3.59
        // and 3.58 lie on either side.
        Assert.True(Physics.InSphere(Vector3.Zero, 5 - 1.41f, 1));
        Assert.False(Physics.InSphere(Vector3.Zero, 5 - 1.42f, 1));
    }

    /// <summary>Compares random shapes with the smallest distance between many sampled points.</summary>
    [Fact]
    public void Touching_agrees_with_measured_distances()
    {
        // A fixed seed repeats the same shapes in each run, so the number in a failure message
        // leads back to its case.
        var random = new RandomStream(5);
        for (var i = 0; i < 2000; i++)
        {
            var turn = Quaternion.FromAngles(random.Range(0f, 360), random.Range(0f, 360), random.Range(0f, 360));
            Vector3 half = new(random.Range(.1f, 2), random.Range(.1f, 2), random.Range(.1f, 2)), place = random.InSphere() * 5;
            var radius = random.Range(.1f, 2);
            // A volume is a box widened by a radius. Here the radius is zero; the sphere it is
            // tested against has a half size of zero instead.
            var box = new Volume(place, turn, half, 0);

            // The nearest point of a box is found by clamping the coordinates to it.
            var local = Quaternion.Inverse(turn) * -place;
            var gap = (local - new Vector3(Math.Clamp(local.X, -half.X, half.X), Math.Clamp(local.Y, -half.Y, half.Y), Math.Clamp(local.Z, -half.Z, half.Z))).Length;
            // Where gap and radius nearly agree, rounding may decide either way, so such cases are
            // left out.
            if (Math.Abs(gap - radius) > .001f)
                Assert.True(gap < radius == box.Touches(new(Vector3.Zero, Quaternion.Identity, Vector3.Zero, radius)), $"{i}: gap {gap}, radius {radius}");
        }
    }

    [Fact]
    public void Contacts_are_told_to_both_sides_in_the_order_of_the_objects()
    {
        var told = new List<string>();
        var area = Make<BoxCollider>(Vector3.Zero, c => (c.IsTrigger, c.Size) = (true, new(4, 4, 4)), "area", told);
        var late = Make<SphereCollider>(new(9, 0, 0), _ => { }, "b", told);
        var early = Make<SphereCollider>(new(9, 1, 0), _ => { }, "a", told);
        Physics.Step();
        Assert.Empty(told);

        early.Place.Position = late.Place.Position = new(2, 0, 0);
        // The object named b was created before a, so its contacts come first: the order is not
        // that of the names.
        Says("area +b", "b +area", "area +a", "a +area"); // Two non-trigger colliders do not report each other.
        Says("area =b", "b =area", "area =a", "a =area");
        late.Object.Active = false;
        early.Place.Position = new(9, 0, 0);
        // The object b became inactive while touching, and neither side is told that it left. Just
        // a, which moved away, is reported.
        Says("area -a", "a -area");
        late.Object.Active = true;
        Says("area +b", "b +area");
        late.Active = false;
        late.Active = true;
        // Switching a collider off and on between two steps starts a new contact, told as entered
        // and not as staying.
        Says("area +b", "b +area");
        area.Object.DestroyNow();
        Says();

        // Each call runs one physics step, so the order and number of calls are part of the test.
        void Says(params string[] expected)
        {
            told.Clear();
            Physics.Step();
            Assert.Equal(expected, told);
        }
    }

    [Fact]
    public void Neither_layers_set_apart_nor_parts_of_one_body_touch()
    {
        var told = new List<string>();
        var body = new SceneObject("body");
        body.Add<Body>();
        var trigger = Make<SphereCollider>(Vector3.Zero, c => c.IsTrigger = true, "part", told);
        var skin = Make<SphereCollider>(Vector3.Zero, _ => { }, "skin", told);
        // Both colliders overlap at the origin, but the shared body above them keeps the trigger
        // from reporting skin.
        trigger.Place.Parent = skin.Place.Parent = body.Place;
        var enemy = Make<SphereCollider>(Vector3.Zero, c => c.Object.Layer = 4, "enemy", told);
        Physics.SetContacts(4, 0, false);
        Physics.Step();
        Assert.Empty(told);
        // The layers are named in the opposite order, since the setting counts for the pair. Skin
        // and enemy now meet too but stay silent, as neither is a trigger.
        Physics.SetContacts(0, 4, true);
        Physics.Step();
        Assert.Equal(["part +enemy", "enemy +part"], told);
        Assert.Equal(body, skin.Body!.Object);
        Assert.False(enemy.Body);
    }

    [Fact]
    public void A_steady_step_allocates_nothing()
    {
        // The positions repeat after 35, so 15 capsules share a spot with another and the steps
        // have lasting contacts to handle.
        for (var i = 0; i < 50; i++)
            Make<CapsuleCollider>(new(i % 7, 0, i % 5), c => c.IsTrigger = true);
        var hits = new List<RayHit>();
        // Two runs let lists and buffers reach their final size before the third is measured.
        Run();
        Run();
        Assert.Equal(0, Allocations.Of(Run));

        void Run()
        {
            for (var i = 0; i < 5; i++)
            {
                Physics.Step();
                Physics.CastAll(new(new(-5, 0, 0), Vector3.Right), hits);
                Physics.InSphere(Vector3.Zero, 2);
            }
        }
    }

    /// <summary>
    /// The collider is set up after it has been added to an object already in position, so the
    /// function can also reach its object, for instance to set a layer.
    /// </summary>
    static T Make<T>(Vector3 position, Action<T> set, string name = "", List<string>? told = null) where T : Collider
    {
        var o = new SceneObject(name) { Place = { Position = position } };
        if (told is not null)
            o.Add<Witness>().Told = told;
        var collider = o.Add<T>();
        set(collider);
        return collider;
    }

    /// <summary>
    /// Checks the distance against the hit point along the normalized direction as well. A null
    /// normal is not compared.
    /// </summary>
    static void Hits(Collider expected, Vector3 from, Vector3 direction, float distance, Vector3? normal)
    {
        Assert.True(Physics.Cast(new(from, direction), out var hit), $"nothing hit from {from}");
        Assert.Equal(expected, hit.Collider);
        Assert.Equal(distance, hit.Distance, .0001f);
        Assert.True((hit.Point - from - direction.Normalized * distance).Length < .001f);
        if (normal is { } n)
            Assert.True((hit.Normal - n).Length < .001f, $"{hit.Normal}");
    }

    static void Misses(Vector3 from, Vector3 direction) => Assert.False(Physics.Any(new(from, direction)));

    sealed class Witness : Component
    {
        public List<string> Told;

        protected internal override void OnTriggerEntered(Collider other) => Tell('+', other);
        protected internal override void OnTriggerStays(Collider other) => Tell('=', other);
        protected internal override void OnTriggerLeft(Collider other) => Tell('-', other);

        void Tell(char what, Collider other) => Told.Add($"{Object.Name} {what}{other.Object.Name}");
    }
}
