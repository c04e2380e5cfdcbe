using System.Collections;

namespace Game;

/// <summary>Moves groups of objects from one point to another, each at its time.</summary>
public class SubjectShow : Component
{
    public List<SubLayer> layers = [];

    /// <summary>Whether the groups move back afterwards.</summary>
    public bool NeedRev;

    readonly List<SubLayer> playingLayers = [];

    protected override void OnEnabled() => ForwardPlay();

    public void ForwardPlay() => Play(false);
    public void ReversePlay() => Play(true);

    void Play(bool reverse)
    {
        foreach (var layer in layers)
            StartRoutine(Begin(layer, reverse));
    }

    IEnumerator Begin(SubLayer layer, bool reverse)
    {
        yield return Wait.Seconds(layer.Interval);
        if (playingLayers.Contains(layer) || layer.Obj.Length == 0)
            yield break;
        (layer.speed, layer.IsReverse) = ((layer.EndPos - layer.StartPos) / layer.Time, reverse);
        foreach (var thing in layer.Obj)
        {
            thing.Active = true;
            thing.Place.LocalPosition = reverse ? layer.EndPos : layer.StartPos;
        }
        playingLayers.Add(layer);
    }

    protected override void OnFrame()
    {
        for (var i = playingLayers.Count - 1; i >= 0; i--)
            if (IsDone(playingLayers[i]))
                playingLayers.RemoveAt(i);
    }

    /// <summary>Moves the layer and returns whether it has finished. Its speed is multiplied by the number of its objects.</summary>
    bool IsDone(SubLayer layer)
    {
        var (from, to) = layer.IsReverse ? (layer.EndPos, layer.StartPos) : (layer.StartPos, layer.EndPos);
        var at = layer.Obj[0].Place.LocalPosition + layer.speed * (layer.Obj.Length * Time.Delta * (layer.IsReverse ? -1 : 1));
        var arrives = IsArrive(at, from, to);
        var turns = arrives && NeedRev && !layer.IsReverse;
        layer.IsReverse |= turns;
        foreach (var thing in layer.Obj)
        {
            thing.Place.LocalPosition = turns ? to : at;
            thing.Active = turns || !arrives;
        }
        return arrives && !turns;
    }

    /// <summary>Whether a point has come to the end on all axes.</summary>
    public static bool IsArrive(Vector3 pos, Vector3 start, Vector3 end)
    {
        return Has(pos.X, start.X, end.X) && Has(pos.Y, start.Y, end.Y) && Has(pos.Z, start.Z, end.Z);

        static bool Has(float pos, float start, float end) => end > start ? pos >= end : end == start || pos <= end;
    }
}
