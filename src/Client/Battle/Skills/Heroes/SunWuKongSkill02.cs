/*
 * Each affect puts the special attacks into the user's slots and appends the four arguments.
 * Between spawn and despawn, ReplayBuffEffects also listens to OnAttackEnter.
 */
namespace Game;

/// <summary>Upgrades normal attacks with a chance to break armour, and replays two effects whenever the user starts attacking.</summary>
public class SunWuKongSkill02 : SkillUpgradeAttack
{
    public SkillArg Rate, ExtraDamage, ArmorReduceTime, ArmorReducePercent;
    public SkillBase[] SpecificAttacks = [];
    public SceneObject BuffEffectNode, Buff1EffectNode;

    protected override void OnCreated()
    {
        base.OnCreated();
        skillBase.doSkillSpawned += DoSkillSpawned;
        // Without this the handler would stay subscribed, and a later spawn would add it a second
        // time.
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
        // Turned off first, because an effect still on from the last attack would otherwise see no
        // change of state.
        effect.Active = false;
        effect.Active = true;
    }
}
