namespace Game;

/// <summary>A stacking buff. Its value is combined from all running applications.</summary>
public class BuffBaseOverlayWithEffect : BuffBase
{
    public float value;

    /// <summary>The running applications, oldest first.</summary>
    public readonly List<BuffOverlayInfo> overlayInfos = [];

    /// <summary>Adds a timed application. It has no effect on a dead character.</summary>
    public BuffOverlayInfo Start(float time, float value, string effect, int iconId, object? userData = null) =>
        Add(new() { time = time, value = value, IconId = iconId, UserData = userData }, effect);

    /// <summary>Adds an application that lasts until <see cref="StopManual"/>.</summary>
    public BuffOverlayInfo StartManual(float value, string effect, int iconId, object? userData = null) =>
        Add(new() { time = float.PositiveInfinity, value = value, IconId = iconId, UserData = userData, Infinite = true }, effect);

    BuffOverlayInfo Add(BuffOverlayInfo overlay, string effect)
    {
        if (!character.characterHealth.isAlive)
            return overlay;
        overlay.effect = BuffEffect.Attach(character, effect, overlay.time);
        overlayInfos.Add(overlay);
        Start(GetRemainTime(), overlay.IconId);
        ShowIcon(overlay.time, overlay.IconId);
        UpdateValues();
        return overlay;
    }

    public void StopManual(BuffOverlayInfo overlayInfo)
    {
        HideIcon(overlayInfo.IconId);
        overlayInfo.Clean();
        overlayInfos.Remove(overlayInfo);
        UpdateValues();
    }

    /// <summary>Returns the longest remaining time of all applications.</summary>
    public float GetRemainTime()
    {
        var longest = 0f;
        foreach (var overlay in overlayInfos)
            longest = Math.Max(longest, overlay.time - overlay.timer);
        return longest;
    }

    public override void UpdateWhenAffect()
    {
        for (var i = 0; i < overlayInfos.Count;)
        {
            var overlay = overlayInfos[i];
            if (!overlay.Infinite && (overlay.timer += Time.Delta) > overlay.time)
            {
                overlay.Clean();
                overlayInfos.RemoveAt(i);
                UpdateValues();
            }
            else
                i++;
        }
    }

    public override void OnBuffStop()
    {
        base.OnBuffStop();
        foreach (var overlay in overlayInfos)
            overlay.Clean();
        overlayInfos.Clear();
        UpdateValues();
    }

    public override void OnRemoveDebuff() => Purge(helpful: false);
    public override void OnRemoveBuff() => Purge(helpful: true);

    void Purge(bool helpful)
    {
        var count = overlayInfos.Count;
        for (var i = count - 1; i >= 0; i--)
        {
            if (overlayInfos[i].value > 0 != helpful)
                continue;
            overlayInfos[i].Clean();
            overlayInfos.RemoveAt(i);
        }
        if (overlayInfos.Count < count)
            UpdateValues();
    }

    /// <summary>Combines the applications into the buff's value; by default it is their sum.</summary>
    public virtual void UpdateValues()
    {
        value = 0;
        foreach (var overlay in overlayInfos)
            value += overlay.value;
        OnUpdateValues();
    }

    /// <summary>Applies the value to the fighter's attribute.</summary>
    public virtual void OnUpdateValues() { }

    /// <summary>For buffs with two amounts: each becomes the largest among the applications, and at least 0.</summary>
    protected void UseLargest(out float second)
    {
        value = second = 0;
        foreach (var overlay in overlayInfos)
        {
            value = Math.Max(value, overlay.value);
            second = Math.Max(second, (float)overlay.UserData!);
        }
        OnUpdateValues();
    }
}
