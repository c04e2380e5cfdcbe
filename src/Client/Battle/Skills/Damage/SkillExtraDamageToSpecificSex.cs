namespace Game;

public class SkillExtraDamageToSpecificSex : SkillExtraDamage
{
    public bool IsGirl;

    protected override void OnCreated() => throw new NotImplementedException();
}
