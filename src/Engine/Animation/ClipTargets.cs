/*
 * Samples each object track of a clip and passes the value to the target at the track's path,
 * which is looked up on first use and then kept, so its initial state is captured only once.
 */
namespace Engine;

/// <summary>Applies clips to an object and to the descendants that they name.</summary>
sealed class ClipTargets(SceneObject root)
{
    readonly List<(string Path, ClipTarget? Target)> targets = [];

    public void Show(AnimationClip clip, float time, float weight = 1)
    {
        foreach (var track in clip.ObjectTracks)
            Find(track.Values.Node)?.Show(track.Change, track.Values.At(clip.TimeWithin(time), clip), weight);
    }

    ClipTarget? Find(string path)
    {
        foreach (var (known, target) in targets)
            if (known == path)
                return target;
        var found = path == "." ? root : root.Child(path);
        if (found is null)
            Log.Error($"A clip moves {path}, which {root} has not.", root);
        // Misses are stored too, so an unknown path is logged once and then skipped.
        targets.Add((path, found is null ? null : new(found)));
        return targets[^1].Target;
    }
}
