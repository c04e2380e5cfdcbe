namespace Game;

/// <summary>A timed state of a fighter. <see cref="CharacterBuff"/> creates and updates it.</summary>
public class BuffBase
{
    /// <summary>The fighter that carries the buff.</summary>
    public CharacterCom character;
    public bool isAffect;

    /// <summary>The duration in seconds from the latest start; a negative one is endless.</summary>
    public float time;
    public float timer;

    /// <summary>0 for no icon.</summary>
    public int IconId;

    public virtual void FrameTick()
    {
        UpdateIgnoreAffect();
        if (!isAffect)
            return;
        UpdateWhenAffect();
        timer += Time.Delta;
        if (isAffect && time >= 0 && timer > time)
            Stop();
    }

    /// <summary>Starts the buff or restarts its time. Returns false for a dead character.</summary>
    public virtual bool Start(float time, int iconId)
    {
        if (!character.characterHealth.isAlive)
            return false;
        isAffect = true;
        this.time = time;
        timer = 0;
        IconId = iconId;
        return true;
    }

    public virtual void UpdateWhenAffect() { }
    public virtual void UpdateIgnoreAffect() { }

    public virtual void LateFrameTick()
    {
        if (isAffect)
            LateUpdateWhenAffect();
    }

    public virtual void LateUpdateWhenAffect() { }

    public virtual void OnBuffStop()
    {
        time = 0;
        isAffect = false;
        HideIcon(IconId);
    }

    /// <summary>Called when the character is cleansed of harmful effects.</summary>
    public virtual void OnRemoveDebuff() { }

    /// <summary>Called when the character is stripped of helpful effects.</summary>
    public virtual void OnRemoveBuff() { }

    public void Stop() => OnBuffStop();

    protected void ShowIcon(float time, int iconId)
    {
        if (iconId != 0)
            character.characterBuff.OnBuffIconAdd?.Invoke(time, iconId);
    }

    protected void HideIcon(int iconId)
    {
        if (character)
            character.characterBuff.OnBuffIconRemove?.Invoke(iconId);
    }
}
