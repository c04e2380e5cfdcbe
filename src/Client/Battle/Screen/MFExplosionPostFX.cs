namespace Game;

/// <summary>Sends up to four rings of ripples over the picture. It is on while one of them runs.</summary>
public class MFExplosionPostFX() : ImageEffectBase("Screen/Waves")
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

    static readonly string[] shapes = ["_Wave0ParamSet0", "_Wave1ParamSet0", "_Wave2ParamSet0", "_Wave3ParamSet0"];
    static readonly string[] courses = ["_Wave0ParamSet1", "_Wave1ParamSet1", "_Wave2ParamSet1", "_Wave3ParamSet1"];
    static MFExplosionPostFX? ins;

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
        material.Set("_UVOffsAndAspectScale", new Vector4(.5f / source.Width, .5f / source.Height, 1, (float)source.Height / source.Width));
        foreach (var slot in m_FreeWaveEmitterSlots)
            material.Set(courses[slot], default(Vector4));
        foreach (var (slot, center, wave, start) in m_ActiveWaves)
        {
            material.Set(shapes[slot], new Vector4(center.X, center.Y, wave.m_Amplitude, wave.m_Freq));
            material.Set(courses[slot], new Vector4(1 / wave.m_Radius, wave.m_Speed, (float)start, 1));
            material.Set("_WaveColor", wave.m_WaveColor);
        }
    }
}
