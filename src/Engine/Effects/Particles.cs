namespace Engine;

/// <summary>A particle system with those below it.</summary>
public class Particles : Renderer
{
    public float Duration { get; set; } = 5;
    public bool Loop { get; set; } = true;
    public bool PlaysWhenShown { get; set; } = true;
    public int Max { get; set; } = 100;
    public float Rate { get; set; } = 10;
    public int Burst { get; set; }
    public bool Emits { get; set; } = true;
    public float Life { get; set; } = 1;
    public float LifeSpread { get; set; }
    public float StartSpeed { get; set; } = 1;
    public float SpeedSpread { get; set; }
    public float StartSize { get; set; } = .2f;
    public float SizeSpread { get; set; }
    public float StartTurn { get; set; }
    public float TurnSpeed { get; set; }
    public Color StartColor { get; set; } = Color.White;
    public Vector3 Gravity { get; set; }
    public Vector3 Area { get; set; }

    /// <summary>Half the opening angle of the cone along forward, in degrees.</summary>
    public float Spread { get; set; } = 25;
    public Curve? SizeOverLife { get; set; }
    public Gradient? ColorOverLife { get; set; }
    public Sprite? Sprite { get; set; }
    public int SheetColumns { get; set; } = 1;
    public int SheetRows { get; set; } = 1;

    /// <summary>A fixed picture of the sheet; -1 plays them all over a particle's life.</summary>
    public int SheetFrame { get; set; } = -1;
    public bool GlowsOnly { get; set; }
    public bool InWorld { get; set; }
    public int Seed { get; set; }

    public bool Playing => throw new NotImplementedException();
    public bool Paused => throw new NotImplementedException();
    public bool Stopped => throw new NotImplementedException();
    public int Count => throw new NotImplementedException();
    public Span<Particle> Live => throw new NotImplementedException();

    public void Play(bool withChildren = true) => throw new NotImplementedException();
    public void Pause(bool withChildren = true) => throw new NotImplementedException();
    public void Stop(bool withChildren = true) => throw new NotImplementedException();
    public void Clear(bool withChildren = true) => throw new NotImplementedException();
    public void Emit(int count) => throw new NotImplementedException();
    public void Emit(Vector3 at, Vector3 speed, float size, float life, Color32 color) => throw new NotImplementedException();

    /// <summary>Advances by a step, or afresh to a time.</summary>
    public void Simulate(float seconds, bool afresh = false, bool withChildren = true) => throw new NotImplementedException();
}
