namespace Game;

/// <summary>A state that a fighter carries for a time. His <see cref="CharacterBuff"/> makes each kind once and runs it.</summary>
public class BuffBase
{
    /// <summary>Who carries it.</summary>
    public CharacterCom character;
    public bool isAffect;

    /// <summary>Seconds from the latest start; below 0 it has no end.</summary>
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

    /// <summary>Puts it in effect, or begins its time anew. False for the dead.</summary>
    public virtual bool Start(float time, int iconId)
    {
        if (!character.characterHealth.isAlive)
            return false;
        (isAffect, this.time, timer, IconId) = (true, time, 0, iconId);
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

    /// <summary>Harmful effects are taken off.</summary>
    public virtual void OnRemoveDebuff() { }

    /// <summary>Helpful effects are taken off.</summary>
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
