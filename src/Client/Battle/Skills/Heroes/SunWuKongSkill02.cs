namespace Game;

public class SunWuKongSkill02 : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillArg Rate, ExtraDamage, ArmorReduceTime, ArmorReducePercent;
    public SkillBase[] SpecificAttacks = [];
    public SceneObject BuffEffectNode, Buff1EffectNode;

    protected override void OnCreated() => throw new NotImplementedException();
}
