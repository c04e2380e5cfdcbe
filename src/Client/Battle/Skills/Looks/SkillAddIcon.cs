using System.Collections;

namespace Game;

/// <summary>Adds an icon to the skills of whom it affects, as soon as somebody shows them.</summary>
public class SkillAddIcon : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        if (character && IconId != 0)
            StartRoutine(Add(character));
    }

    IEnumerator Add(CharacterCom character)
    {
        while (character && character.characterSkill.OnSkillIconAdd is null)
            yield return Wait.Frame;
        if (character)
            character.characterSkill.OnSkillIconAdd!(skillBase, IconId);
    }
}
