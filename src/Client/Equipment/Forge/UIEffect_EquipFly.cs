namespace GameUI;

/// <summary>A spark of <see cref="UIEffect_Equip"/> that flies from its parent to a target.</summary>
public sealed class UIEffect_EquipFly : Component
{
    public TweenBetween twePos;
    public SceneObject goEffect;

    protected override void OnDisabled() => OnFinish();

    public void Play(Place target)
    {
        twePos.From = Place.Parent;
        twePos.To = target;
        twePos.Reset();
        twePos.Play();
        goEffect.Active = true;
    }

    public void OnFinish() => goEffect.Active = false;
}
