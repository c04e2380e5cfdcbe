using System.Collections;

namespace Game;

/// <summary>
/// A switch on a fighter that is on for a time. Each application adds one of these to his object and fills it then; the first
/// of a kind to end switches off for all.
/// </summary>
public abstract class SimpleBuff : Component
{
    public float time;
    public CharacterCom? owner;

    /// <summary>The path of the effect that is shown meanwhile.</summary>
    public string buffEffect = "";

    SceneObject? effect;
    bool isOn;

    protected override void OnEnabled() => StartRoutine(Register());

    public IEnumerator Register()
    {
        while (!owner)
            yield return Wait.Frame;
        isOn = true;
        SwitchOn(owner);
        effect = BuffEffect.Attach(owner, buffEffect);
        CallLater(DestroySelf, Announce(owner));
    }

    /// <summary>How long it will last, told to those who show it.</summary>
    protected abstract float Announce(CharacterCom owner);
    protected abstract void SwitchOn(CharacterCom owner);
    protected abstract void SwitchOff(CharacterCom owner);

    public void DestroySelf()
    {
        BuffEffect.Remove(ref effect);
        Object.Remove(this);
    }

    protected override void OnDisabled()
    {
        if (isOn && owner)
            SwitchOff(owner);
        isOn = false;
    }
}
