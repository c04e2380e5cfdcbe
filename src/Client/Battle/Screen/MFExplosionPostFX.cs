namespace Game;

/// <summary>Sends up to four rings of ripples over the picture. It is on while one of them runs.</summary>
public class MFExplosionPostFX() : ImageEffectBase("Screen/Ripples/Waves")
{
    public struct S_WaveParams(float amplitude, float freq, float speed, float duration, float radius, float delay)
    {
        public float m_Amplitude = amplitude, m_Freq = freq, m_Speed = speed, m_Duration = duration;

        /// <summary>The radius at which the wave has faded out.</summary>
        public float m_Radius = radius;
        public float m_Delay = delay;
        public Color m_WaveColor = Color.White;
    }

    readonly record struct S_WaveEmitter(int Slot, Vector2 Center, S_WaveParams Wave, double Start)
    {
        /// <summary>The delay postpones the wave and also extends its lifetime.</summary>
        public bool IsOver => Time.SinceScene - Start > Wave.m_Duration + Wave.m_Delay;
    }

    /// <summary>Design pixels between two corners of the grid that carries the picture. A ripple is ten times as long.</summary>
    const int Step = 30;

    static readonly Mesh grid = MakeGrid(App.Width / Step, App.Height / Step);
    static MFExplosionPostFX? ins;

    readonly Vector4[] shapes = new Vector4[4], courses = new Vector4[4];
    readonly List<S_WaveEmitter> m_ActiveWaves = [];
    readonly Stack<int> m_FreeWaveEmitterSlots = new([0, 1, 2, 3]);

    /// <summary>Null if the scene has no such effect.</summary>
    public static MFExplosionPostFX? Ins => ins ? ins : ins = Scenes.Find<MFExplosionPostFX>();

    protected override void OnCreated()
    {
        ins = this;
        Active = false;
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(ins, this))
            ins = null;
    }

    /// <param name="normScreenPos">In fractions of the screen.</param>
    public void EmitGrenadeExplosionWave(Vector2 normScreenPos, S_WaveParams waveParams)
    {
        if (!m_FreeWaveEmitterSlots.TryPop(out var slot))
        {
            Log.Warning("Out of free wave-emitter slots", this);
            return;
        }
        m_ActiveWaves.Add(new(slot, normScreenPos, waveParams, Time.SinceScene + waveParams.m_Delay));
        Active = true;
    }

    protected override void OnLateFrame()
    {
        for (var i = m_ActiveWaves.Count - 1; i >= 0; i--)
            if (m_ActiveWaves[i].IsOver)
            {
                m_FreeWaveEmitterSlots.Push(m_ActiveWaves[i].Slot);
                m_ActiveWaves.RemoveAt(i);
            }
        if (m_ActiveWaves.Count == 0)
            Active = false;
    }

    /// <summary>All waves use the colour of the last one.</summary>
    protected override void SetValues(Material material, Texture source)
    {
        material.Set("_Shapes", shapes);
        material.Set("_Courses", courses);
        Array.Clear(courses);
        foreach (var (slot, center, wave, start) in m_ActiveWaves)
        {
            shapes[slot] = new(center.X, center.Y, wave.m_Amplitude, wave.m_Freq);
            courses[slot] = new(1 / wave.m_Radius, wave.m_Speed, (float)start, 1);
            material.Set("_WaveColor", wave.m_WaveColor);
        }
    }

    protected override void Draw(RenderTexture source, RenderTexture? target, Material material) => Blit.Draw(grid, source, target, material);

    /// <summary>A grid over the unit square.</summary>
    static Mesh MakeGrid(int columns, int rows)
    {
        var mesh = new Mesh();
        for (var row = 0; row <= rows; row++)
            for (var column = 0; column <= columns; column++)
            {
                mesh.Points.Add(new((float)column / columns, (float)row / rows, 0));
                mesh.UV.Add((Vector2)mesh.Points[^1]);
                if (row == rows || column == columns)
                    continue;
                var (low, high) = (row * (columns + 1) + column, (row + 1) * (columns + 1) + column);
                mesh.Triangles.AddRange([low, high, high + 1, low, high + 1, low + 1]);
            }
        mesh.Changed();
        return mesh;
    }
}
