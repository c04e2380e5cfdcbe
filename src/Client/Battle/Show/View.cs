namespace Game;

/// <summary>Takes the camera to the shot of each beat. Nobody else moves it.</summary>
sealed class View(Camera camera, Director director)
{
    /// <summary>What the camera looks at on the stage, from how far, and its angles.</summary>
    readonly record struct Pose(Vector3 Focus, float Distance, Vector3 Angles)
    {
        public static Pose Blend(in Pose from, in Pose to, float share) =>
            new(Maths.Blend(from.Focus, to.Focus, share), Maths.Blend(from.Distance, to.Distance, share), Maths.Blend(from.Angles, to.Angles, share));
    }

    Stage Stage => director.Stage;

    CameraShot? shot;
    Beat? beat;
    Actor? followed;
    Pose from, now;
    float age;

    /// <summary>Whether it shows only those who are in the beat, or the one whom it follows.</summary>
    public bool IsAlone => shot && shot.IsAlone;

    /// <summary>How often it has cut. Afterwards nothing stands where one has seen it before.</summary>
    public int Cuts { get; private set; }

    public bool Hides(Actor actor) => IsAlone && beat is { } && (followed is { } ? followed != actor : !beat.Has(actor));

    public void Show(Beat? beat, float seconds)
    {
        var next = Stage.ShotFor(beat);
        this.beat = beat;
        followed = next.Of switch { Role.Striker => beat?.Striker, Role.Target => beat?.Target, _ => null };
        if (next != shot)
        {
            var cuts = !shot || IsAlone || next.Lag == 0; // From somebody who was alone, or those who are seen again would stand before him on the way.
            (from, age) = (cuts ? PoseOf(next, followed) : now, 0);
            Cuts += cuts ? 1 : 0;
        }
        shot = next;
        age += seconds;
        now = Pose.Blend(from, PoseOf(next, followed), next.Lag > 0 ? Maths.Step(0, next.Lag, age) : 1);
        var rotation = Quaternion.FromAngles(now.Angles + new Vector3(0, Stage.Place.Angles.Y, 0));
        camera.Place.Rotation = rotation;
        camera.Place.Position = Stage.Place.ToWorld(now.Focus) - rotation * Vector3.Forward * now.Distance;
    }

    Pose PoseOf(CameraShot shot, Actor? actor)
    {
        var side = actor?.Home.X > 0 ? -1 : 1; // Whoever stands at the right is seen from the other side.
        var wide = shot.Wide - shot.Closer * Math.Min(age, 1);
        var focus = shot.Place.LocalPosition;
        if (actor is { })
            (focus, wide) = (actor.Home + Vector3.Scale(focus, new(side, 1, 1)) * (actor.Body.Stature * actor.Size), wide * actor.Size);
        return new(focus, wide * App.Height / App.Width / (2 * MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians)),
            new(shot.Pitch + Stage.Swung.Y, side * (shot.Round + shot.Drift * age), side * shot.Roll));
    }
}
