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
        if (characterRenderer.BodyScale is var body && body && characterState.heroInfo!.Data.ID is > 9000 and var model)
        {
            // The masters of the isles are giants by themselves. In a low picture, heroes would be tiny beside them.
            var isMaster = model <= 9018;
            body.LocalScale = Vector3.One * (!isMaster ? 1.9f : App.Television ? 1 : 1.25f);
            if (!isMaster && characterRenderer.MainRenderer is Figure)
                Object.Add<Pennants>();
        }
        characterRenderer.StandOut();
        if (characterRenderer.MainRenderer is Figure)
        {
            Object.Add<BossGestures>();
            Object.Add<BossRage>();
        }
        characterHealth.doDeath += _ => bossList.Remove(this);
        bossList.Add(this);
        BuffImmunityControl.ImmunityControl(this, -1, "", 0);
    }

    protected override void OnDestroyed() => bossList.Remove(this);
}
