namespace Game;

/// <summary>Shows where an enemy's skill will strike and fills until it does.</summary>
public class RunePreWarnBase : Component
{
    public Place red, white;

    /// <summary>None for skills that don't warn.</summary>
    public static RunePreWarnBase? Show(CharacterSkill user, SkillUseInfo useInfo) => throw new NotImplementedException();
    public void Show(float time, float size) => throw new NotImplementedException();
    public void Hide() => throw new NotImplementedException();
}
