namespace Game;

/// <summary>A firecracker that one of a wave throws at the heroes who come up to it. It is only shown: a shield flashes where it bursts on its victim.</summary>
public class Cracker : Component
{
    const float Seconds = .5f, Height = 1.3f, Chest = .75f;

    static readonly SceneObject? thrown = UResources.Load<SceneObject>("effect/fly-cracker"), burst = UResources.Load<SceneObject>("effect/cracker-bursts");

    CharacterCom thrower = null!;
    CharacterRenderer victim = null!;
    Vector3 from;
    float age;

    /// <param name="thrower">The victim gives way to his side.</param>
    /// <param name="from">Where his hand is seen.</param>
    internal static void Throw(CharacterCom thrower, Vector3 from, CharacterRenderer victim)
    {
        if (!thrown || !GameManager.ins.IsShow)
            return;
        var cracker = Pool.SpawnEffect(thrown, from).Get<Cracker>()!;
        (cracker.thrower, cracker.victim, cracker.from, cracker.age) = (thrower, victim, from, 0);
    }

    protected override void OnFrame()
    {
        age += Time.Delta / Seconds;
        if (victim && thrower)
        {
            var chest = victim.Standing + Vector3.Up * (Chest * victim.Stature);
            Place.Position = Maths.Blend(from, chest, age) + new Vector3(0, Height * 4 * age * (1 - age));
            if (age < 1)
                return;
            victim.WardOff(thrower);
            if (burst)
                Pool.SpawnEffect(burst, chest);
        }
        Pool.DespawnEffect(Object);
    }
}
