namespace Game;

/// <summary>One application of a stacking buff.</summary>
public class BuffOverlayInfo
{
    public SceneObject? effect;
    public float time, timer, value;

    /// <summary>Lasts until <see cref="BuffBaseOverlayWithEffect.StopManual"/>.</summary>
    public bool Infinite;

    /// <summary>A second amount, for buffs that have one.</summary>
    public object? UserData;
    public int IconId;

    public void Clean() => BuffEffect.Remove(ref effect);
}
