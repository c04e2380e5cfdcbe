namespace Game;

/// <summary>Sends a marked character to one affect index and all other characters to another.</summary>
public class SkillBaBoErBen03 : SkillBaseAssist
{
    /// <summary>The index that marks a character, and the index at which characters are sorted.</summary>
    public SkillAffectIndex AcceptAffectIndex1, AcceptAffectIndex2;

    /// <summary>The indices for unmarked characters and for the marked one.</summary>
    public SkillAffectIndex AffectIndex1, AffectIndex2;

    CharacterCom? _affectIndex1Com;

    protected override void OnCreated()
    {
        skillBase.doSkillAffectDic[AcceptAffectIndex1] += HandleOnSkillAffect1;
        skillBase.doSkillAffectDic[AcceptAffectIndex2] += HandleOnSkillAffect2;
    }

    void HandleOnSkillAffect1(CharacterCom character) => _affectIndex1Com = character;

    void HandleOnSkillAffect2(CharacterCom character) =>
        skillBase.Affect(_affectIndex1Com && _affectIndex1Com.c == character.c ? AffectIndex2 : AffectIndex1, character);
}
