namespace Game;

/// <summary>Controls a fighter automatically according to its strategy.</summary>
public class CharacterAI : CharacterCom
{
    bool _autoFindPath, _autoUseSkill;

    /// <summary>Seeks and engages enemies.</summary>
    public bool AutoFindPath
    {
        get => _autoFindPath;
        set
        {
            _autoFindPath = value;
            if (value)
                return;
            characterAttack.StopAttack();
            if (characterState.IsCurrentState(CharacterFSM.State.Run))
                characterState.ProcessEvent(CharacterFSM.Event.Reach_position);
        }
    }

    /// <summary>When set, the AI also casts the skills that are under the player's control.</summary>
    public bool AutoUseSkill
    {
        get => _autoUseSkill;
        set
        {
            _autoUseSkill = value;
            AI?.UpdateUseableSkill();
        }
    }

    /// <summary>Steps out of the way of enemies' skills.</summary>
    public bool AutoAvoidSkill { get; set; }

    /// <summary>Null after the fighter's death.</summary>
    public AIBase? AI { get; private set; }

    public void InitAI(AIBase ai) => AI = ai;

    protected override void OnCreated()
    {
        base.OnCreated();
        characterState.doIdleEnd += OnIdleEnd;
        characterHealth.doHurt += OnHurt;
        characterAttack.doFindTarget += OnFindTarget;
        characterHealth.doDeath += DoDeath;
    }

    protected override void OnFrame() => AI?.Update();
    protected override void OnDestroyed() => AI?.Dispose();

    void OnIdleEnd()
    {
        if (GameManager.ins)
            AI?.OnIdleEnd();
    }

    void OnHurt(CharacterCom suffer, float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? args) => AI?.OnHurt(damage, murderer);
    void OnFindTarget(CharacterCom target) => AI?.OnFindTarget(target);

    void DoDeath(CharacterCom murderer)
    {
        AI?.Dispose();
        AI = null;
    }
}
