namespace Game;

/// <summary>Changes armour once each time another component enables this one.</summary>
public class SkillBuffPhysicsArmorWithSwitch : SkillBuffPhysicsArmor
{
    protected override void HandleOnSkillAffect(CharacterCom c)
    {
        if (!Enable)
            return;
        base.HandleOnSkillAffect(c);
        Enable = false;
    }
}
