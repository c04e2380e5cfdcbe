namespace Game;

/// <summary>Changes the resistance to critical hits. The percentage applies to the character's own critical chance.</summary>
public class SkillBuffDeCritical : SkillBuffForATime
{
    public bool ShowHud = true;

    protected override void HandleOnSkillAffect(CharacterCom c)
    {
        BuffDeCritical.ChangeDeCritical(c, Lasting(c), Change(c.characterAttack.originCritical), buffEffect, IconId);
        if (ShowHud)
            ShowChange(c, add, "免暴提升", "免暴下降");
    }
}
