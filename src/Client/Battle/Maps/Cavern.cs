namespace Game;

/// <summary>
/// Lets a cavern answer to the fight: at every blow its crystals shine, hard ones send light through the veins of the ground, and the hardest
/// shake dust from the roof and set the lamps swinging. A cart rolls to and fro on the rails behind the court.
/// </summary>
public class Cavern : Component
{
    /// <summary>The weights, from 0 to 1, from which a blow is seen in the ground and shakes the cavern.</summary>
    const float Hard = .45f, Shaking = .85f;

    /// <summary>How much more crystals shine after the hardest blow, and the seconds in which that dies away.</summary>
    const float Brightest = 1.3f, Fading = .7f;

    /// <summary>The seconds in which light runs through the veins, and the least between two quakes.</summary>
    const float Running = .9f, Rest = 3;

    /// <summary>How much more lamps swing in a quake, and the seconds until they hang still.</summary>
    const float Swing = 16, Settling = 2.5f;

    /// <summary>How far the cart rolls to each side, and the seconds in which it goes and comes back.</summary>
    const float Rails = 1.7f, Round = 14;

    /// <summary>What shines in the ground.</summary>
    public Color Veins = Color.White;

    Field land = null!;
    Scenery scenery = null!;
    SceneObject? dust;
    Vector3 source;
    float shine, light, quake;
    double pulsed = double.NegativeInfinity, shaken = double.NegativeInfinity;

    protected override void OnStarted()
    {
        land = Object.Get<Field>()!;
        dust = UResources.Load<SceneObject>("effect/roof-dust");
        GameEvent.Ins.onCharacterHurt += OnHurt;
    }

    protected override void OnDestroyed() => GameEvent.instance?.onCharacterHurt -= OnHurt;

    void OnHurt(CharacterCom murderer, CharacterCom victim, float damage, bool critical, bool direct, Dictionary<string, object>? marks)
    {
        var weight = HitScale.WeightOf(victim.characterHealth, damage, critical);
        shine = Math.Max(shine, weight);
        if (weight >= Hard && Time.Now > pulsed + Running / 2)
            (pulsed, source, light) = (Time.Now, victim.characterRenderer.Standing, weight);
        if (weight >= Shaking && Time.Now > shaken + Rest)
            Quake();
    }

    void Quake()
    {
        shaken = Time.Now;
        quake = 1;
        if (dust)
            Pool.SpawnEffect(dust, Place.Position);
    }

    protected override void OnLateFrame()
    {
        if (!scenery)
            scenery = Object.GetBelow<Scenery>()!;
        shine = Maths.MoveTowards(shine, 0, Time.Delta / Fading);
        quake = Maths.MoveTowards(quake, 0, Time.Delta / Settling);
        scenery.Blaze = Brightest * shine * shine;
        scenery.Wind = 1 + Swing * quake * quake;
        scenery.Way = Rails * MathF.Sin((float)Time.SinceScene / Round * MathF.Tau);
        land.Pulse(Veins.WithAlpha(light), source, (float)Math.Min((Time.Now - pulsed) / Running, 1));
    }
}
