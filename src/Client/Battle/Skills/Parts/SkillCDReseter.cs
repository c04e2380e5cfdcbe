namespace Game;

public class SkillCDReseter : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public int slotIndex = 2;
    public float cdTime = 100000000;

    protected override void OnCreated() => throw new NotImplementedException();
}
