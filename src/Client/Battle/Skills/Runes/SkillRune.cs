namespace Game;

/// <summary>Owns the markers with which the player aims skills, and shows one at a time.</summary>
public class SkillRune : Singleton<SkillRune>
{
    public RuneBase circle, fixCircle, sector, line;
    public RuneBase? currentRuneBase;

    /// <summary>Whether the player aims now.</summary>
    internal bool IsAiming => currentRuneBase is var shown && shown && shown.Object.Active;

    /// <summary>Called in every frame while the skill's button is held; shows nothing until the pointer has left it.</summary>
    /// <param name="isAssistHero">An assist hero aims every skill with the circle.</param>
    public void ShowRune(SkillRuneInfo runeInfo, bool isAssistHero, bool isLeft, Hero hero)
    {
        var reach = runeInfo.reachRadius;
        switch (runeInfo.runeType)
        {
            case SkillRuneType.None:
                return;
            case SkillRuneType.Circle:
                currentRuneBase = circle;
                break;
            case SkillRuneType.Sector:
                currentRuneBase = sector;
                reach = isAssistHero ? 10 : reach;
                break;
            case SkillRuneType.Line:
                currentRuneBase = line;
                reach = isAssistHero ? 5 : reach;
                break;
            case SkillRuneType.Fixed:
                currentRuneBase = fixCircle;
                break;
        }
        if (isAssistHero)
            currentRuneBase = circle;
        if (currentRuneBase && currentRuneBase.Out)
            currentRuneBase.Show(runeInfo, isAssistHero, isLeft, reach, hero);
    }

    /// <summary>Returns whether the skill was cast.</summary>
    public bool ReleaseSkill(int skillIndex) => currentRuneBase && currentRuneBase.ReleaseSkill(skillIndex);

    public void OnRuneIn()
    {
        if (currentRuneBase)
            currentRuneBase.OnRuneIn();
    }

    public void OnRuneOut()
    {
        if (currentRuneBase)
            currentRuneBase.OnRuneOut();
    }

    public void Hide()
    {
        if (currentRuneBase)
            currentRuneBase.Hide();
    }
}
