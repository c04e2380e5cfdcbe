namespace Game;

public class SkillActiveOnUserDeath : SkillBaseAssist
{
    public bool modelFadeOut, hide, follow;

    protected override void OnCreated() => throw new NotImplementedException();
}
