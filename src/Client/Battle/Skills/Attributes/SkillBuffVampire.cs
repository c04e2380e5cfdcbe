namespace Game;

/// <summary>Changes life steal. Toughness does not shorten a reduction.</summary>
public class SkillBuffVampire : SkillBuffForATime
{
    protected override void HandleOnSkillAffect(CharacterCom c) =>
        BuffVampire.ChangeVampire(c, time.Value(skillBase), Change(c.characterHealth.originVampire), buffEffect, IconId);
}
