namespace Game;

/// <summary>Attacks may break armour; two effects play again at each.</summary>
public class SunWuKongSkill02 : SkillUpgradeAttack
{
    public SkillArg Rate, ExtraDamage, ArmorReduceTime, ArmorReducePercent;
    public SkillBase[] SpecificAttacks = [];
    public SceneObject BuffEffectNode, Buff1EffectNode;

    protected override void OnCreated()
    {
        base.OnCreated();
        skillBase.doSkillSpawned += DoSkillSpawned;
        skillBase.doSkillDespawn += () => user.characterState.fsm.OnAttackEnter -= ReplayBuffEffects;
    }

    void DoSkillSpawned() => user.characterState.fsm.OnAttackEnter += ReplayBuffEffects;

    protected override void HandleOnSkillAffect(CharacterCom character) =>
        Upgrade(user, SpecificAttacks, Rate, ExtraDamage, ArmorReduceTime, ArmorReducePercent);

    void ReplayBuffEffects(object? o)
    {
        Replay(BuffEffectNode);
        Replay(Buff1EffectNode);
    }

    static void Replay(SceneObject effect)
    {
        effect.Active = false;
        effect.Active = true;
    }
}
