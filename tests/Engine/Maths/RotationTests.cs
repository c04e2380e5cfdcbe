/*
 * Fixes the conventions of rotations, placements and projections, so that a changed sign or order
 * shows up. Turns are checked as quaternions and as matrices, then taken to angles or directions
 * and back. Near and Same compare with a small tolerance, since rounding makes exact equality too
 * strict.
 */
namespace Tests;

public class RotationTests
{
    /// <summary>The space is left-handed: right, y up, z away.</summary>
    [Theory]
    [InlineData(90, 0, 0, 0, 1, 0, 0, 0, 1)]
    [InlineData(0, 90, 0, 0, 0, 1, 1, 0, 0)]
    [InlineData(0, 0, 90, 1, 0, 0, 0, 1, 0)]
    [InlineData(90, 90, 0, 0, 1, 0, 1, 0, 0)]
    [InlineData(90, 0, 90, 1, 0, 0, 0, 0, 1)]
    [InlineData(0, 90, 90, 0, 0, 1, 1, 0, 0)]
    public void Turns_roll_first_then_pitch_then_yaw(float pitch, float yaw, float roll, float x, float y, float z, float toX, float toY, float toZ)
    {
        // The order shows at pitch 90, yaw 90: pitch takes up to away, then yaw takes away to
        // right. The other way round, yaw would leave up alone and the result would be away.
        var turn = Quaternion.FromAngles(pitch, yaw, roll);
        Assert.True(turn * new Vector3(x, y, z) == new Vector3(toX, toY, toZ));
        Assert.True(Matrix.Of(Vector3.Zero, turn, Vector3.One).Direction(new(x, y, z)) == new Vector3(toX, toY, toZ));
    }

    [Fact]
    public void Angles_and_directions_lead_back_to_the_same_rotation()
    {
        for (var pitch = -90; pitch <= 90; pitch += 15)
        for (var yaw = 0; yaw < 360; yaw += 30)
        for (var roll = 0; roll < 360; roll += 45)
        {
            var turn = Quaternion.FromAngles(pitch, yaw, roll);
            var angles = turn.Angles;
            Same(turn, Quaternion.FromAngles(angles));
            // Rotations are compared, not angles: at a pitch of ±90 yaw and roll turn about the
            // same axis, and many pairs mean the same.
            Same(turn, Quaternion.Looking(turn * Vector3.Forward, turn * Vector3.Up));
            Same(Quaternion.Identity, turn * Quaternion.Inverse(turn));
            Assert.InRange(angles.X, 0, 360);
            // Angles come back between 0 and 360, so a pitch of -15 is expected as 345.
            if (Math.Abs(pitch) < 90)
                Assert.Equal((pitch + 360) % 360, angles.X, .01f);

            // Between need not equal the turn, only carry this one direction along. The loops
            // include a half turn, where the axis is not determined.
            Assert.True(Quaternion.Between(Vector3.Right, turn * Vector3.Right) * Vector3.Right == turn * Vector3.Right);
        }
    }

    [Fact]
    public void An_inverse_undoes_a_placement()
    {
        // The scale is uneven and mirrors y, so an inverse that only transposes the rotation would
        // fail.
        var place = Matrix.Of(new(3, -4, 5), Quaternion.FromAngles(20, 130, -70), new(2, -1, .5f));
        var point = new Vector3(7, 8, 9);
        Assert.True((place.Inverse.Point(place.Point(point)) - point).Length < 1e-4f);
        Assert.True(((place * place.Inverse).Point(point) - point).Length < 1e-4f);
        // A scale of 0 cannot be undone; the inverse is expected to give zero and not NaN.
        Assert.Equal(Vector3.Zero, Matrix.Of(point, Quaternion.Identity, Vector3.Zero).Inverse.Point(point));
    }

    [Fact]
    public void Projections_fill_the_clip_space()
    {
        // With 90° the view is as high as it is far to each side: at depth 1 it reaches 1 up and,
        // at aspect 2, 2 to the right. At depth 11 that is 11 and 22. Depth runs from -1 to 1.
        var perspective = Matrix.Perspective(90, 2, 1, 11);
        Near(new(1, 1, -1), perspective.Project(new(2, 1, 1)));
        Near(new(-1, 1, 1), perspective.Project(new(-22, 11, 11)));

        var flat = Matrix.Orthographic(-4, 4, -2, 2, 1, 11);
        Near(new(1, -1, -1), flat.Project(new(4, -2, 1)));
        Near(new(0, 0, 1), flat.Project(new(0, 0, 11)));
    }

    static void Near(Vector3 expected, Vector3 actual) => Assert.True((expected - actual).Length < 1e-5f, $"{expected} {actual}");
    /// <summary>
    /// A quaternion and its negative are the same rotation, hence the absolute value.
    /// </summary>
    static void Same(Quaternion a, Quaternion b) => Assert.True(Math.Abs(Quaternion.Dot(a, b)) > .99999f, $"{a} {b}");
}
