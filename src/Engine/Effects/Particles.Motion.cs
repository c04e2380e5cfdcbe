/*
 * Brings the particles up to the present when they are needed. CatchUp measures the time that has
 * passed, Advance cuts it into short steps, and Step first moves the living and then emits new
 * ones through Emit and Add. The living fill the first count places of live, while clock, due and
 * place carry emission over from step to step.
 */
namespace Engine;

/// <summary>Emission and movement of particles.</summary>
partial class Particles
{
    const float LongestStep = 1 / 30f;

    RandomStream Random => Seed == 0 ? RandomStream.Looks : own ??= new((ulong)Seed);

    /// <summary>Simulates the time that has passed since the system was last drawn or queried.</summary>
    void CatchUp()
    {
        var passed = (float)(Time.Now - seen);
        // Time is used up even while paused, so that nothing jumps on resuming.
        seen = Time.Now;
        if (!paused && (started || count > 0))
            Advance(passed);
    }

    void Advance(float seconds)
    {
        var longest = Life + LifeSpread;
        if (seconds > longest + 1)
        {
            // Particles emitted before this point would have died by now.
            clock += seconds - longest;
            seconds = longest;
            count = 0;
            place = null;
            // A burst that fell into the skipped time is dropped: 10 seconds after a start without
            // delay, with a life of 1, the clock jumps to 9 and only the last second is simulated.
            burstIsDue &= clock <= 0;
        }
        for (; seconds > LongestStep; seconds -= LongestStep)
            Step(LongestStep);
        Step(seconds);
    }

    void Step(float seconds)
    {
        // New ones come after this, since Emit already moves them by their own age.
        Move(seconds);
        var now = Place.Position;
        if (started)
        {
            clock += seconds;
            if (Loop && clock >= Duration)
            {
                // Keeps what runs over the end of the loop. The lower limit avoids a remainder by
                // zero.
                clock %= MathF.Max(Duration, LongestStep);
                burstIsDue = Burst > 0;
            }
            if (clock >= 0 && burstIsDue)
            {
                burstIsDue = false;
                for (var i = 0; Emits && i < Burst; i++)
                    Emit(i, Burst, 0, now);
            }
            if (Emits && clock > 0 && (Loop || clock < Duration))
                for (due += Rate * seconds; due >= 1; due--)
                {
                    // At a rate of 60 and a step of 1/30, a due of 2 gives the ages 1/60 and 0.
                    // The older one starts halfway back to the last place, so that a fast object
                    // leaves an even trail.
                    var age = (due - 1) / Rate;
                    Emit(0, 0, age, Maths.Blend(now, place ?? now, age / seconds));
                }
        }
        place = now;
    }

    void Move(float seconds)
    {
        var gravity = Gravity * seconds;
        if (gravity != Vector3.Zero && !InWorld && !FacesViewer)
            gravity = Place.DirectionToLocal(gravity);
        var kept = Drag > 0 ? MathF.Exp(-Drag * seconds) : 1;
        var (sin, cos) = MathF.SinCos(Orbit * seconds * Maths.ToRadians);
        var left = 0;
        for (var i = 0; i < count; i++)
        {
            ref var particle = ref live[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
                continue;
            particle.Speed = (particle.Speed + gravity) * kept;
            particle.Position += particle.Speed * seconds;
            if (sin != 0)
                (particle.Position, particle.Speed) = (Circled(particle.Position), Circled(particle.Speed));
            particle.Turn += particle.TurnSpeed * seconds;
            // Survivors close the gaps in their order. As left never passes i, none is overwritten
            // unread.
            live[left++] = particle;
        }
        count = left;

        Vector3 Circled(Vector3 v) => new(v.X * cos - v.Y * sin, v.X * sin + v.Y * cos, v.Z);
    }

    /// <param name="number">The particle's index among those emitted together.</param>
    /// <param name="from">The object's position at the time of emission.</param>
    void Emit(int number, int together, float age, Vector3 from)
    {
        var random = Random;
        var way = Around ? Side(number, together, random) : Within(Spread, random);
        if (Level)
            way.Y = 0;
        var at = Center + new Vector3(Box.X * Half(), Box.Y * Half(), Box.Z * Half()) + way * Radius;
        var speed = way * Varied(StartSpeed, SpeedSpread);
        var size = Varied(StartSize, SizeSpread);
        if (InWorld)
        {
            var toWorld = Place.LocalToWorld;
            at = toWorld.Direction(at) + from;
            speed = toWorld.Direction(speed);
            size *= MathF.Abs(Place.WorldScale.Y);
        }
        Add(new Particle
        {
            Position = at + speed * age, Speed = speed, Size = size, Age = age, Life = Varied(Life, LifeSpread),
            Turn = Varied(StartTurn, TurnSpread), TurnSpeed = Varied(TurnSpeed, TurnSpeedSpread),
            Color = OtherColor is { } other ? Maths.Blend(StartColor, other, random.Value) : StartColor,
        });

        float Half() => random.Value - .5f;
        float Varied(float value, float spread) => spread == 0 ? value : value + random.Range(-spread, spread);
    }

    static Vector3 Side(int number, int together, RandomStream random)
    {
        // Each of a burst gets its own slice of the ring: of 8, one strays at most 13.5 of its 45
        // degrees.
        var angle = (together > 0 ? (number + random.Value * .3f) / together : random.Value) * MathF.Tau;
        return new(MathF.Cos(angle), MathF.Sin(angle), 0);
    }

    static Vector3 Within(float degrees, RandomStream random)
    {
        if (degrees <= 0)
            return Vector3.Forward;
        // An even choice of the cosine covers the cone evenly, where one of the angle would crowd
        // its middle.
        var forward = Maths.BlendFree(1, MathF.Cos(degrees * Maths.ToRadians), random.Value);
        var aside = MathF.Sqrt(MathF.Max(1 - forward * forward, 0));
        var angle = random.Value * MathF.Tau;
        return new(MathF.Cos(angle) * aside, MathF.Sin(angle) * aside, forward);
    }

    void Add(in Particle particle)
    {
        if (count >= Max || particle.Age >= particle.Life)
            return;
        // Without a burst and with a Max of 100, it grows to 8, 16, 32, 64 and 100.
        if (count == live.Length)
            Array.Resize(ref live, Math.Min(Math.Max(live.Length * 2, Math.Max(Burst, 8)), Max));
        live[count++] = particle;
    }
}
