using System.Collections;

namespace Game;

/// <summary>
/// A timed flag on a fighter. Each application adds one component to the fighter and then fills its fields. The first of a kind to end
/// clears the flag for all.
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

    /// <summary>Returns the duration after toughness, and raises the icon event if the buff has one.</summary>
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
