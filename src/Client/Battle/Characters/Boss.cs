namespace Game;

/// <summary>Marks an elite or nightmare enemy, which is immune to control.</summary>
public class Boss : CharacterCom
{
    /// <summary>The living bosses.</summary>
    public static readonly List<Boss> bossList = [];
    public static Action? OnBossComAdd;

    public Enemy? EnmeyCom;

    protected override void OnCreated()
    {
        base.OnCreated();
        var body = characterRenderer.BodyScale;
        if (body && characterState.heroInfo!.Data.ID is > 9000 and var model)
            body.LocalScale = Vector3.One * (model > 9018 ? 1.9f : 1.45f);
        characterHealth.doDeath += _ => bossList.Remove(this);
        bossList.Add(this);
        BuffImmunityControl.ImmunityControl(this, -1, "", 0);
    }

    protected override void OnDestroyed() => bossList.Remove(this);
}
