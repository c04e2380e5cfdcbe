namespace Game;

/// <summary>Tells who performs a great skill, as the <see cref="FightShow"/> shows it, and brings somebody near. It stands beside the camera.</summary>
public class HighLightCamera : Component
{
    public static HighLightCamera ins { get; private set; } = null!;

    public float duringTime = .5f;
    public Curve timeScaleCurve = Curve.Linear(0, 1, 1, 1);
    public Gradient gradient = new();
    public bool enableEnemyEffect;
    public Camera? _thisCamera;

    public bool Enable { get; set; }
    public bool highLighting => Leader;

    /// <summary>Who performs a great skill.</summary>
    public static CharacterCom? Leader => FightShow.instance?.Caster;

    protected override void OnCreated() => (ins, _thisCamera) = (this, Object.Get<Camera>());

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(ins, this))
            ins = null!;
    }

    public static void StartHighLight(CharacterCom character) => FightShow.instance?.Director.Look(character);
    public void HighLight(CharacterCom character) => StartHighLight(character);
    public void StopHighLight() { }
}
