namespace Game;

/// <summary>
/// What is seen of a fighter while his own object is still off. He comes to his place when the heroes are near: a giant falls from the sky, and each
/// other kind tumbles, leaps or breaks out of the ground.
/// </summary>
public class Likeness : Component
{
    /// <summary>How near the heroes are when the first comes.</summary>
    const float Near = 8;

    /// <summary>Seconds from one to the next, until one is there, and until he stands straight again.</summary>
    const float Pace = .15f, Duration = .45f, Settling = .25f;

    /// <summary>How far behind and above his place one begins, how high he leaps on the way, and how often he turns over.</summary>
    static readonly (float Behind, float Above, float Leap, float Turns) fall = (0, 6, 0, 0);

    /// <summary>In a low picture, a giant would fall through the controls at its top. He leaps over the horizon.</summary>
    static readonly (float Behind, float Above, float Leap, float Turns) lowFall = (3.4f, 0, .7f, 0);
    static readonly (float Behind, float Above, float Leap, float Turns)[] ways = [(2.8f, 0, .6f, 1), (2.2f, 0, 1.8f, 0), (0, -1.8f, .8f, 0)];

    static readonly SceneObject? dust = UResources.Load<SceneObject>("effect/landing");

    public CharacterRenderer Fighter;

    /// <summary>How many come before him.</summary>
    public int Turn;

    Figure figure = null!;
    Vector3 size;
    float clock;
    bool isDown;

    /// <summary>Whether the viewer has seen him come.</summary>
    internal bool HasCome => clock > Turn * Pace;

    protected override void OnStarted()
    {
        figure = Object.Get<Figure>()!;
        size = Place.LocalScale;
    }

    protected override void OnLateFrame()
    {
        const float middle = .6f, flat = .16f;
        if (clock > 0 || GameManager.ins.gameModeBase is MarchMode march && march.IsWithin(Near))
            clock += Time.Delta;
        figure.Active = HasCome;
        var body = Fighter.MainRenderer!.Place;
        var (behind, above, leap, turns) = Fighter.IsGiant ? App.Television ? lowFall : fall : ways[Fighter.characterState.heroInfo!.Data.ID % ways.Length];
        var time = clock - Turn * Pace;
        var age = Maths.Clamp01(time / Duration);
        var height = above * (above > 0 ? 1 - age * age : (1 - age) * (1 - age)) + leap * 4 * age * (1 - age);
        var tilt = Quaternion.FromAngles(360 * turns * age, 0, 0);
        var center = new Vector3(0, middle * size.Y);
        Place.Rotation = body.Rotation * tilt;
        Place.Position = body.Position + new Vector3(0, height) + body.Rotation * (center - tilt * center - new Vector3(0, 0, behind * (1 - age)));
        var squash = flat * MathF.Sin(MathF.PI * Maths.Clamp01((time - Duration) / Settling));
        Place.LocalScale = Vector3.Scale(size, new(1 + squash / 2, 1 - squash, 1 + squash / 2));
        if (isDown || age < 1)
            return;
        isDown = true;
        if (dust && GameManager.ins.IsShow)
            Pool.SpawnEffect(dust, body.Position).Place.LocalScale = Vector3.One * Fighter.Stature;
    }
}
