namespace Game;

public class SkillBuffPhysicsArmorWithSwitch : SkillBuffPhysicsArmor
{
    protected override void OnCreated() => throw new NotImplementedException();
}
