namespace Game;

/// <summary>The marks on the ground by which the player aims a skill; one of them at a time.</summary>
public class SkillRune : Singleton<SkillRune>
{
    public RuneBase circle, fixCircle, sector, line;
    public RuneBase? currentRuneBase;

    /// <summary>Called as long as the skill's button is held.</summary>
    public void ShowRune(SkillRuneInfo runeInfo, bool isAssistHero, bool isLeft, Hero hero) => throw new NotImplementedException();
    public bool ReleaseSkill(int skillIndex) => throw new NotImplementedException();
    public void OnRuneIn() => throw new NotImplementedException();
    public void OnRuneOut() => throw new NotImplementedException();
    public void Hide() => throw new NotImplementedException();
}
