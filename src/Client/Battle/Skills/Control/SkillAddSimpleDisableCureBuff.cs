/*
 * Adds a SimpleDisableCureBuff at each affect; a time of 0 or less only leaves out the word.
 */
namespace Game;

/// <summary>Prevents healing.</summary>
public class SkillAddSimpleDisableCureBuff : SkillAddSimpleBuff
{
    public int IconId;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        var seconds = time.Value(skillBase);
        Add<SimpleDisableCureBuff>(character, seconds).IconId = IconId;
        if (seconds > 0)
            HUDText.SpawnDeBuff(character, "禁疗");
    }
}
