using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Shakes the view of the camera on its object. The camera's placement is untouched, so other code can keep moving it.
/// </summary>
public class CameraShake : Component
{
    struct Run
    {
        public int Shakes;
        public Vector3 Position, Turn;
        public float Speed, Decay;
        public bool GameTime;
        public Action? Finished;

        /// <summary>One shake is half a period.</summary>
        public float Phase;
        public int Number;
        public Vector3 Way;
    }

    static readonly List<CameraShake> all = [];

    readonly List<Run> runs = [];
    Camera? camera;
    Vector3 rest;
    Quaternion restTurn;

    public int Shakes { get; set; } = 2;
    public Vector3 PositionAmount { get; set; } = Vector3.One;

    /// <summary>In degrees, multiplied with the distance like the position.</summary>
    public Vector3 TurnAmount { get; set; } = Vector3.One;
    public float Distance { get; set; } = .1f;

    /// <summary>The number of shakes per π seconds.</summary>
    public float Speed { get; set; } = 50;

    /// <summary>The fraction of strength lost with each shake.</summary>
    public float Decay { get; set; } = .2f;

    /// <summary>Scales the shake of orthographic (UI) cameras.</summary>
    public float UIFactor { get; set; } = 1;
    public bool GameTime { get; set; } = true;
    public bool Shaking => runs.Count > 0;

    public void Shake(Action? finished = null) => Shake(Shakes, PositionAmount, TurnAmount, Distance, Speed, Decay, UIFactor, GameTime, finished);

    void Shake(int shakes, Vector3 position, Vector3 turn, float distance, float speed, float decay, float uiFactor, bool gameTime, Action? finished)
    {
        if (camera && camera.Orthographic)
            distance *= uiFactor;
        runs.Add(new Run
        {
            Shakes = shakes, Position = position * distance, Turn = turn * distance, Speed = speed, Decay = decay, GameTime = gameTime,
            Finished = finished, Way = RandomStream.Looks.InSphere().Normalized,
        });
    }

    /// <summary>Stops immediately without calling the callbacks.</summary>
    public void Stop() => runs.Clear();

    /// <summary>Shakes every camera that has this component, with that component's own settings.</summary>
    public static void ShakeAll(Action? finished = null)
    {
        foreach (var shake in all)
        {
            shake.Shake(finished);
            finished = null;
        }
        finished?.Invoke();
    }

    /// <summary>Shakes all cameras that have this component, or if none has it, the main camera.</summary>
    public static void ShakeAll(int shakes, Vector3 position, Vector3 turn, float distance, float speed, float decay, bool gameTime = true, float uiFactor = 1, Action? finished = null)
    {
        if (all.Count == 0 && Camera.Main is var main && main)
            main.Object.Add<CameraShake>();
        foreach (var shake in all)
        {
            shake.Shake(shakes, position, turn, distance, speed, decay, uiFactor, gameTime, finished);
            finished = null;
        }
        finished?.Invoke();
    }

    internal override void OnSwitched(bool on)
    {
        if (on)
        {
            all.Add(this);
            camera = Object.Get<Camera>();
            if (camera)
            {
                camera.Drawing += Move;
                camera.Drawn += Rest;
            }
            return;
        }
        all.Remove(this);
        runs.Clear();
        if (camera)
        {
            camera.Drawing -= Move;
            camera.Drawn -= Rest;
        }
    }

    internal override void OnMotion()
    {
        for (var i = runs.Count - 1; i >= 0; i = Math.Min(i, runs.Count) - 1)
        {
            ref var run = ref CollectionsMarshal.AsSpan(runs)[i];
            run.Phase += run.Speed * (run.GameTime ? Time.Delta : Time.RealDelta);
            var number = (int)(run.Phase / MathF.PI);
            if (number == run.Number)
                continue;
            (run.Number, run.Way) = (number, RandomStream.Looks.InSphere().Normalized);
            if (number < run.Shakes)
                continue;
            var finished = run.Finished;
            runs.RemoveAt(i);
            finished?.Invoke();
        }
    }

    void Move(Camera camera)
    {
        (rest, restTurn) = (Place.LocalPosition, Place.LocalRotation);
        if (runs.Count == 0)
            return;
        Vector3 moved = Vector3.Zero, turned = Vector3.Zero;
        foreach (ref var run in CollectionsMarshal.AsSpan(runs))
        {
            var strength = MathF.Abs(MathF.Sin(run.Phase)) * MathF.Pow(1 - run.Decay, run.Number);
            moved += Vector3.Scale(run.Position, run.Way) * strength;
            turned += Vector3.Scale(run.Turn, run.Way) * strength;
        }
        Place.Move(moved);
        Place.Turn(turned);
    }

    void Rest(Camera camera) => (Place.LocalPosition, Place.LocalRotation) = (rest, restTurn);
}
