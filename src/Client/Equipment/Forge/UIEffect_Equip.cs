namespace GameUI;

/// <summary>Two seconds of forging: lights glow on the materials, sparks fly from them to the anvil, and the result flares up.</summary>
public sealed class UIEffect_Equip : Component
{
    const float FlyAt = .5f;
    const float ResultAt = 1;
    const float EndAt = 2;

    /// <summary>Hidden until their moment comes. A light or a spark below an inactive parent stays out.</summary>
    public List<SceneObject> lightList = [];
    public List<UIEffect_EquipFly> flyList = [];
    public SceneObject goResult;

    Action? onFinish;

    public bool isPlaying { get; private set; }

    protected override void OnDisabled()
    {
        Object.CancelCalls(this);
        OnFinish();
        goResult.Active = false;
    }

    public void Play(Action? onDone)
    {
        onFinish = onDone;
        isPlaying = true;
        PlayLight();
        CallLater(PlayFly, FlyAt);
        CallLater(PlayResult, ResultAt);
        CallLater(OnFinish, EndAt);
    }

    public void PlayLight()
    {
        foreach (var light in lightList)
            light.Active = light.Place.Parent!.Object.ActiveInTree;
    }

    public void PlayFly()
    {
        foreach (var spark in flyList)
            if (spark.Object.ActiveInTree)
                spark.Play(goResult.Place);
    }

    public void PlayResult() => goResult.Active = true;

    public void OnFinish()
    {
        if (!isPlaying)
            return;
        isPlaying = false;
        onFinish?.Invoke();
    }
}
