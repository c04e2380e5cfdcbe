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
        var greatness = GameManager.ins && GameManager.ins.gameModeBase is { } mode ? mode.Greatness : 1;
        BossLook.Give(characterRenderer, greatness);
        characterHealth.doDeath += _ => bossList.Remove(this);
        bossList.Add(this);
        BuffImmunityControl.ImmunityControl(this, -1, "", 0);
    }

    protected override void OnDestroyed() => bossList.Remove(this);
}
