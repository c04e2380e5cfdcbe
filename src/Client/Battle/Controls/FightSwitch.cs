namespace GameUI;

/// <summary>A switch of a battle screen whose state is saved for each mode, and which a map or a locked function may refuse.</summary>
public abstract class FightSwitch : Component
{
    /// <summary>Shown while the switch is on.</summary>
    public SceneObject[] Selected = [];

    protected abstract bool IsAllowed { get; }
    protected abstract SystemFunc? Func { get; }
    protected abstract string Refusal { get; }
    protected abstract bool Saved { get; set; }

    protected bool IsAvailable => IsAllowed && Func is null or { Unlocked: true };

    protected abstract void Apply(bool state);

    protected override void OnEnabled() => SetHintState(IsAvailable && Saved);

    public void SetHintState(bool state)
    {
        foreach (var mark in Selected)
            mark.Active = state;
    }

    public virtual void SetState(bool state)
    {
        if (!IsAllowed)
            return;
        Saved = state;
        Apply(state);
        SetHintState(state);
    }

    protected void Toggle()
    {
        if (!IsAllowed)
            TextTip.Show(Refusal);
        else if (FuncLock.Pass(Func, isSilent: true))
            SetState(!Saved);
    }
}
