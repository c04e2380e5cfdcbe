namespace Game;

/// <summary>The trail swept by a chain of places, such as the joints of a blade. It can also emit particles along the chain.</summary>
public class NodesTrail : SweptTrail
{
    /// <summary>At least two are needed.</summary>
    public Place[] Nodes = [];

    public bool MakeEmitterForPs;
    public Particles? PS;

    /// <summary>Particles per second, multiplied by <see cref="AmountCurve"/> while the trail fades.</summary>
    public float EmitRate;
    public Curve AmountCurve = new(new CurveKey(0, 1));

    float emitTimer;

    protected override int PointsInRow => Nodes.Length;

    protected override void Measure(Span<Vector3> row)
    {
        for (var i = 0; i < row.Length; i++)
            row[i] = Nodes[i].Position;
    }

    protected override float PartOf(int row, int rows) => 1 - row / (rows - 1f);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        emitTimer = 0;
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (MakeEmitterForPs && PS && Faded < 1)
            Strew(PS);
    }

    void Strew(Particles particles)
    {
        emitTimer += Engine.Time.Delta;
        var step = 1 / EmitRate;
        if (emitTimer <= step)
            return;
        var count = (int)(emitTimer / step * AmountCurve.At(Faded));
        emitTimer -= step * count;
        for (; count > 0; count--)
        {
            var node = RandomStream.Looks.Range(0, Nodes.Length - 1);
            particles.Emit(Maths.Blend(Nodes[node].Position, Nodes[node + 1].Position, RandomStream.Looks.Value));
        }
    }
}
