namespace Game;

/// <summary>Shows copies of an object one after another at random points in a box.</summary>
public class RandomShowInCube : Component
{
    public float XSize, YSize, ZSize;

    /// <summary>Copies per second.</summary>
    public float Rate;

    /// <summary>In seconds; a negative time never ends.</summary>
    public float TotalTime;

    /// <summary>Copies must hide themselves when they are done, so that they can be reused.</summary>
    public SceneObject ShowObj;

    readonly List<SceneObject> pool = [];
    float usedTime, totalUsedTime;

    protected override void OnEnabled() => (usedTime, totalUsedTime) = (0, 0);

    protected override void OnFrame()
    {
        usedTime += Time.Delta;
        var onceTime = 1 / Rate;
        if ((totalUsedTime < TotalTime || TotalTime < 0) && usedTime >= onceTime)
        {
            usedTime -= onceTime;
            totalUsedTime += onceTime;
            var random = RandomStream.Looks;
            Next().Place.LocalPosition = new(XSize * (random.Value - .5f), YSize * (random.Value - .5f), ZSize * (random.Value - .5f));
        }
        if (TotalTime >= 0 && totalUsedTime >= TotalTime)
            Object.Active = false;
    }

    SceneObject Next()
    {
        foreach (var copy in pool)
            if (!copy.Active)
            {
                copy.Active = true;
                return copy;
            }
        var made = ShowObj.Clone(Place);
        pool.Add(made);
        return made;
    }

    protected override void OnDisabled()
    {
        foreach (var copy in pool)
            if (copy)
                copy.Destroy();
        pool.Clear();
    }
}
