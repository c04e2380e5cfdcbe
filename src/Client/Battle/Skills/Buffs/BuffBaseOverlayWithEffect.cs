namespace Game;

/// <summary>A buff that is applied several times at once; its value comes from all applications that still run.</summary>
public class BuffBaseOverlayWithEffect : BuffBase
{
    public float value;

    /// <summary>In the order in which they came.</summary>
    public readonly List<BuffOverlayInfo> overlayInfos = [];

    /// <summary>One more application. The dead take none.</summary>
    public BuffOverlayInfo Start(float time, float value, string effect, int iconId, object? userData = null) =>
        Add(new() { time = time, value = value, IconId = iconId, UserData = userData }, effect);

    /// <summary>One that lasts until <see cref="StopManual"/>.</summary>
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

    /// <summary>Of the application that lasts longest.</summary>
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

    /// <summary>Works out the value of all applications; here their sum.</summary>
    public virtual void UpdateValues()
    {
        value = 0;
        foreach (var overlay in overlayInfos)
            value += overlay.value;
        OnUpdateValues();
    }

    /// <summary>Writes the value into the fighter.</summary>
    public virtual void OnUpdateValues() { }

    /// <summary>For buffs with two amounts: of each, the largest application counts, and none below 0.</summary>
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
