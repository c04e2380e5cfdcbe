namespace Game;

/// <summary>How a great demon looks in what he does. His feet stay where they are: he towers over those around him, and would cover them if he stepped as his clips do.</summary>
sealed class BossPose
{
    /// <summary>Degrees by which he leans back before a blow, and away from who strikes him hard.</summary>
    const float Back = 32, Away = 24;

    readonly BossGestures demon;
    readonly CharacterRenderer looks;
    readonly Figure figure;
    readonly Place body;
    readonly Vector3 size;

    /// <summary>Degrees by which he is bent to whom he strikes, and turned round for it.</summary>
    float bent, turned;

    /// <summary>Where a blow has thrown his head and chest, and how fast they sway back from there.</summary>
    Vector3 recoil, sway;

    public BossPose(BossGestures demon, Figure figure)
    {
        (this.demon, this.figure, looks) = (demon, figure, demon.characterRenderer);
        body = looks.BodyScale!;
        size = body.LocalScale;
    }

    /// <summary>How much larger he is when he stands still.</summary>
    public float Steadiness => size.Y * demon.Growth / body.LocalScale.Y;

    /// <summary>He is thrown back at once, and sways until he stands firm again.</summary>
    public void Recoil(Vector3 way, float strength = 1) => (recoil, sway) = ((way with { Y = 0 }).Normalized * strength, default);

    void Sway()
    {
        const float pull = 25, brake = 3.5f, longest = .1f;
        var seconds = Math.Min(Time.RealDelta, longest); // Time may almost stand still for the skill that has struck him, and after a long frame he would spin.
        sway -= (recoil * pull + sway * brake) * seconds;
        recoil += sway * seconds;
    }

    /// <param name="reared">How far he has reared up.</param>
    /// <param name="thrown">How far he has come from there to where he lands.</param>
    public void Show(BossMove move, bool rises, float reared, float thrown, float sinceBlow)
    {
        const float squashed = .12f, landing = .35f, stretched = .12f, step = .01f, upright = .2f, straightening = 110, turning = 500;
        Sway();
        figure.Jerk = recoil;
        (figure.Stride, figure.Bending) = (0, upright);
        var leap = rises && move.Height > 0 ? 4 * thrown * (1 - thrown) : 0;
        var tall = 1 + stretched * (leap + reared) - (rises ? 0 : squashed * Maths.Step(landing, 0, sinceBlow));
        bent = Math.Max(move.Over * thrown * thrown, bent - straightening * Time.Delta); // The next blow may begin before he has straightened up.
        turned = Maths.MoveTowards(turned, move.Round * (rises ? thrown * 2 - reared : thrown), turning * Time.Delta);
        var over = ToVictim * bent;
        var away = looks.Shown!.DirectionToLocal(recoil) * Away;
        figure.Shift = new((over.Y + away.X) * step, BelowControls(move.Height * leap), (over.X + away.Z) * step); // A tilt of one degree takes his feet so far with it.
        figure.Lean = new(over.X - Back * reared + away.Z, turned, -over.Y - away.X);
        body.LocalScale = Vector3.Scale(size, new(2 - tall, tall, 2 - tall)) * demon.Growth;
    }

    /// <summary>The direction to whom he strikes, to his front and his right.</summary>
    Vector2 ToVictim
    {
        get
        {
            var victim = demon.characterAttack.attackTarget;
            var way = victim ? looks.Shown!.DirectionToLocal(victim!.characterRenderer.WayFrom(looks)).Normalized : Vector3.Forward;
            return new(way.Z, way.X);
        }
    }

    /// <summary>Lowers a leap, also that of his clip, so that his head stays below the controls.</summary>
    float BelowControls(float leap)
    {
        var camera = Camera.Main;
        if (!camera)
            return leap;
        var room = camera.HeightBelow(FightFraming.HornsCeiling, looks.Standing) / (looks.Stature * looks.Growth) - demon.Crown;
        return Math.Min(leap, Math.Max(0, room) - Math.Max(0, figure.Pose.Offsets[0].Y));
    }

    public void Rest()
    {
        figure.Calm = 0;
        figure.Shift = figure.Lean = figure.Jerk = Vector3.Zero;
        figure.Bending = 1;
        body.LocalScale = size * demon.Growth;
    }
}
