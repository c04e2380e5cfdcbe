namespace Game;

/// <summary>Armour of those for whom another part has switched this one on.</summary>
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
