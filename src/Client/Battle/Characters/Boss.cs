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
        BossLook.Give(characterRenderer, GameManager.ins.gameModeBase.Greatness);
        characterHealth.doDeath += _ => bossList.Remove(this);
        bossList.Add(this);
        BuffImmunityControl.ImmunityControl(this, -1, "", 0);
    }

    protected override void OnDestroyed() => bossList.Remove(this);
}
