namespace Game;

public class SkillBuffFaintToSpecificSex : SkillBuffFaint
{
    public bool IsGirl;

    protected override void OnCreated() => throw new NotImplementedException();
}
