using System.Collections;

namespace Game;

/// <summary>Raises the affected character's event for adding a skill icon, as soon as the event has a listener.</summary>
public class SkillAddIcon : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;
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
